/*
 * Lets data be used as an equipment slot and announces rank-up reward heroes.
 */
using Qel.Shared;

namespace Qel.Events.Hero;

public partial class HeroEvent
{
    /// <summary>
    /// Shares its storage with data, so setting either one overwrites the other.
    /// </summary>
    public ItemSubType equipSlot { get => (ItemSubType)data; set => data = (int)value; }
    public static void OnRankUpRewardHero(long heroId) => Tell(HeroEventType.RankUpRewardHero, heroId);
}
