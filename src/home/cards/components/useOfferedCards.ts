import { useLatest } from '@/core/latest';
import { offeredCards } from '../services/homeCards';

/** The tenant's cards, as the home page and its settings show them. */
export const useOfferedCards = () =>
  useLatest('all', { keepAs: 'home.cards', load: (_, { tag }) => offeredCards(tag) });
