import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { OptionCard } from '@/components/reusable/OptionCard';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { lowerCaseAllWordsExceptFirstLetters } from '@/core/utils/stringUtils';
import { ErrorLine } from '../components/ErrorLine';
import { LoginPageHeader } from '../components/LoginPageHeader';
import { loginStyles } from '../components/loginStyles';
import { TEXTS } from '../texts';
import { UseRoleSelectionController } from './UseRoleSelectionController';

/** The last step of the login for a worker with several roles. */
export function RoleSelectionScreen() {
  const selection = UseRoleSelectionController();
  return (
    <View style={loginStyles.screen}>
      <ScrollView>
        <LoginPageHeader onBackBtnPress={selection.onBackBtnPress} />
        <Text accessibilityRole="header" style={loginStyles.title}>
          {`${TEXTS.WELCOME_SALUTATION} ${selection.userName}!`}
        </Text>
        <Text style={loginStyles.subtitle}>{TEXTS.SUBTITLE}</Text>
        <View style={styles.roles}>
          {selection.roles.map((role, index) => (
            <OptionCard
              id={`${role}-${index}`}
              isSelected={index === selection.selectedRoleIndex}
              key={`${role}-${index}`}
              onSelected={() => selection.onRoleSelected(index)}
              optionTxt={lowerCaseAllWordsExceptFirstLetters(role)}
            />
          ))}
        </View>
      </ScrollView>
      <ErrorLine isCentred message={selection.errorMsg} />
      <View style={loginStyles.footer}>
        <Button
          defaultColor={Colors.ORANGE_PRIMARY}
          disabled={selection.isContinueBtnDisabled}
          isLoading={selection.isLoading}
          onPress={selection.onContinueClick}
          title={TEXTS.CONTINUE_CTA}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  roles: { marginHorizontal: 16, marginTop: 16 },
});
