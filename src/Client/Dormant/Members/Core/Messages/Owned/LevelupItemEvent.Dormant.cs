/*
 * Announces the use of hero level-up items and its result through OnLevelupItemEvent; the two
 * arguments between hero and item are passed as 0.
 */
namespace Qel.Events.Item;

public partial class LevelupItemEvent
{
    public static void OnHeroLevelupItem_Use(long heroId, int levelupItem, int count) =>
        OnLevelupItemEvent(LevelupItemEventType.HeroLevelupItem_Use, heroId, 0, 0, levelupItem, count);

    public static void OnHeroLevelupItem_UseResult(long heroId, int itemIndex, int count) =>
        OnLevelupItemEvent(LevelupItemEventType.HeroLevelupItem_UseResult, heroId, 0, 0, itemIndex, count);
}
