/*
 * Lists the testers' tools, most of which just navigate to another screen. The map entry, shown on
 * iOS alone, reads its facts out of the configured tile address. Both bridge demos share one page
 * description, and the second adds a callback that displays what it receives.
 */
import { settings } from '@/core/config';
import { device } from '@/core/device';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { inform } from '@/ui/overlays/confirm';

const AI_DEMO = 'AI Demo';

/** The map's key is part of its tiles' address. */
function showMapServiceInfo() {
  // Takes what stands between the double slash and the next slash or question mark. Without a
  // match there is no provider to show.
  const provider = /\/\/([^/?]+)/.exec(settings.mapTiles)?.[1];
  if (!provider) return inform({ title: '错误', message: '获取地图服务信息失败' });
  // The name must directly follow ? or &, so a parameter that merely ends in "key" is not taken.
  const key = /[?&](?:ak|key|tk|api_?key|access_token)=([^&]+)/i.exec(settings.mapTiles)?.[1];
  // Of a longer key just the end is shown: abcd1234 becomes ****1234.
  const message = `提供商: ${provider}\nAPI密钥: ${key ? `****${key.slice(-4)}` : '-'}`;
  return inform({ title: '当前地图服务信息', message, confirmText: '确定' });
}

/**
 * Built at each press, so it reads the session as it is then; an empty configured address also
 * falls back to the default host.
 */
const demoPage = () => ({
  title: '测试webview',
  webUrl: `${session.companyResponseData?.standardConfig?.h5ApiAddress?.configValue || `${settings.h5Host}/h5/`}?state=zarn`,
});

const tellCall = (data?: unknown) => void inform({ message: `调用通用方法: ${JSON.stringify(data)}` });

/** For testers, so its texts are not translated. */
export default function DebugTools({ navigation }: ScreenProps<'DebugTools'>) {
  return (
    <Screen onBack={navigation.goBack} title="Debug Tools">
      <Section>
        {device.isIos && (
          <ListRow onPress={showMapServiceInfo} subtitle="查看当前地图提供商和AK" title="地图服务信息" />
        )}
        <ListRow onPress={() => navigation.navigate('JSBridgeDebugConfig')} title="JSBridge 调试" />
        <ListRow
          onPress={() => navigation.navigate('BridgeWebView', demoPage())}
          title="JSBridge API 测试 Demo1"
        />
        <ListRow
          onPress={() => navigation.navigate('FileBridgeWebView', { ...demoPage(), listCallBack: tellCall })}
          title="JSBridge API 测试 Demo2"
        />
        <ListRow onPress={() => navigation.navigate('VavOzoAIWebView', { title: AI_DEMO })} title={AI_DEMO} />
        <ListRow onPress={() => navigation.navigate('view')} title="WebView调试" />
      </Section>
    </Screen>
  );
}
