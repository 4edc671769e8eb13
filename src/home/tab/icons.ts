/*
 * Registers the icons of the tabs and of the help services under the names by which the components
 * ask for them. This happens as a side effect of the import, which is why `TabBar` and
 * `ServiceMenuSheet` import it without taking anything from it.
 */
import { addIcons } from '@/ui/media/icon';

/**
 * Starts with an absolute move and is closed, so it can follow another path in the same string, as
 * in `homeTab`, and can also be filled.
 */
const house =
  'M3 10a2 2 0 0 1 .709-1.528l7-6a2 2 0 0 1 2.582 0l7 6A2 2 0 0 1 21 10v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z';
const squares =
  'M4 3h5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-5a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1zM15 3h5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-5a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1zM15 14h5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-5a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1zM4 14h5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-5a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1z';
const bubble =
  'M2.992 16.342a2 2 0 0 1 .094 1.167l-1.065 3.29a1 1 0 0 0 1.236 1.168l3.413-.998a2 2 0 0 1 1.099.092 10 10 0 1 0-4.777-4.719';
/**
 * Kept apart from the bubble: at rest both are joined into one path, while the solid form passes
 * the dots as `over`.
 */
const dots = 'M8 12h.01M12 12h.01M16 12h.01';
/**
 * The shoulders are left open here; the solid form adds a `z` to close them.
 */
const person = 'M7 8a5 5 0 1 0 10 0a5 5 0 1 0-10 0M20 21a8 8 0 0 0-16 0';

addIcons({
  homeTab: { d: `M15 21v-8a1 1 0 0 0-1-1h-4a1 1 0 0 0-1 1v8${house}` },
  homeTab_active: { d: house, solid: true, over: 'M12 15v6' },
  functionTab: { d: squares },
  functionTab_active: { d: squares, solid: true },
  notificationTab: { d: `${bubble}${dots}` },
  notificationTab_active: { d: bubble, solid: true, over: dots },
  mineTab: { d: person },
  mineTab_active: { d: `${person}z`, solid: true },

  qiyu_kefu: { d: `${bubble}${dots}`, color: '#14BE4B' },
  zarn_assistant: {
    d: 'M11.017 2.814a1 1 0 0 1 1.966 0l1.051 5.558a2 2 0 0 0 1.594 1.594l5.558 1.051a1 1 0 0 1 0 1.966l-5.558 1.051a2 2 0 0 0-1.594 1.594l-1.051 5.558a1 1 0 0 1-1.966 0l-1.051-5.558a2 2 0 0 0-1.594-1.594l-5.558-1.051a1 1 0 0 1 0-1.966l5.558-1.051a2 2 0 0 0 1.594-1.594zM20 2v4M22 4h-4M2 20a2 2 0 1 0 4 0a2 2 0 1 0-4 0',
    color: '#14BE4B',
  },
  customer_service: {
    d: 'M3 11h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zm0 0a9 9 0 1 1 18 0m0 0v5a2 2 0 0 1-2 2h-1a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2zM21 16v2a4 4 0 0 1-4 4h-5',
    color: '#14BE4B',
  },
});
