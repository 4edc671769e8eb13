import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    /** Images that have not been submitted yet. */
    ShowImageForAttachmentDetail: {
      title?: string;
      /** The first one to show, from 0. */
      rowID: string | number;
      attachParamsS: { attViewUriArr: readonly string[] };
      /** Told the position among the images that were left until then. */
      deleteIndex?: (position: number) => void;
    };
    ShowImageForFormDetail: { rowId: string | number; urlAtt: readonly string[] };
    AttachmentModalPage: { Url: string };
  }
}

declare module '@/core/events' {
  interface AppEvents {
    /** The read-only viewer was left by its back button. */
    SHOW_IMAGE_GO_BACK: boolean;
  }
}

export const attachmentRoutes: Routes = {
  ShowImageForAttachmentDetail: () => import('./screens/ShowImageForAttachmentDetail'),
  ShowImageForFormDetail: () => import('./screens/ShowImageForFormDetail'),
  AttachmentModalPage: () => import('./screens/AttachmentModalPage'),
};
