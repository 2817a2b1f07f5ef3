/** What the error monitor imports for web pages alone: session replay and the feedback widget. */
module.exports = /^@sentry-internal\/(replay|replay-canvas|feedback)$|^\.\/feedback(Sync|Async)\.js$/;
