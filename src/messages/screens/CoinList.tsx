/*
 * Lists the coin notices that are still unread and marks them as read as soon as they have been
 * loaded. The loader gives the rows to the paged list without waiting for the marking, whose
 * success then refreshes the unread counts. Notices that can be shared get an icon and lead to the
 * card in CoinDetail, while the others can't be pressed.
 */
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { Icon } from '@/ui/media/icon';
import { showError } from '@/ui/overlays/showError';
import { vars } from '@/ui/theme';
import { MessageCard } from '../components/MessageCard';
import { textStyles } from '../components/textStyles';
import { alreadyReadList, type CoinNotice, getUserCoinItem, isShareable } from '../services/coins';
import { refreshUnread } from '../services/unread';
import '../icons';
import '../texts';

/**
 * Titles by the notice's `type`. A type that isn't listed here gives undefined, and the card is
 * then shown without a title.
 */
const titles: Readonly<Record<number, string | undefined>> = {
  1: 'mobile.module.notification.noticoinarrivalnotice',
  2: 'mobile.module.notification.noticoinarrivalnotice.apply',
  3: 'mobile.module.notification.noticoinarrivalnotice.succeed',
  4: 'mobile.module.notification.noticoinarrivalnotice.failed',
};

/** The unread notices of the points wallet. Each is shown on one visit only. */
export default function CoinList({ navigation }: ScreenProps<'CoinList'>) {
  const paged = usePaged<null, CoinNotice>(null, {
    async load(_, { tag }) {
      const rows = await getUserCoinItem(tag);
      // Whoever has left in the meantime hasn't seen them.
      if (navigation.isFocused()) alreadyReadList(rows).then(refreshUnread, showError);
      // Returned while the marking may still be under way: if it fails, the error is shown but the
      // rows stay readable.
      return { rows };
    },
    idOf: ({ id }) => String(id),
  });

  const renderRow = (rowData: CoinNotice) => {
    const title = titles[rowData.type];
    // Either false or the two props that make a card lead on. Spreading false into the card adds
    // nothing, so `end` and `onPress` are both there or both absent.
    const share = isShareable(rowData) && {
      end: <Icon color={vars.$link_text_color} name="noti_share" size={20} />,
      onPress: () => navigation.navigate('CoinDetail', { rowData }),
    };
    return (
      <MessageCard time={rowData.coinTime} title={title && t(title)} {...share}>
        <AppText numberOfLines={10} style={textStyles.body}>
          {rowData.notice}
        </AppText>
      </MessageCard>
    );
  };
  return (
    <Screen onBack={navigation.goBack} scroll={false} title={t('mobile.module.notification.noticoinarrival')}>
      <PagedList
        contentContainerStyle={textStyles.list}
        empty={{ title: t('mobile.messages.coins.none') }}
        paged={paged}
        renderRow={renderRow}
      />
    </Screen>
  );
}
