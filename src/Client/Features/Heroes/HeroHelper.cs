using DesignConfig;
using Qel.Consts;
using Qel.Shared;
using HeroLogic = Qel.Logics.Hero;
using User = Qel.Logics.User;

namespace Qel.Helpers;

/// <summary>What can be said of heroes without keeping anything.</summary>
public static partial class HeroHelper
{
    private const int CountedHeroes = 50;
    private const int NoMoreRoomText = 3112, MoreRoomText = 9399;

    /// <summary>Material that the player may want to keep.</summary>
    public static bool IsLockAndUpgradeMaterialHero(long heroId) =>
        HeroLogic.instance.GetHero(heroId) is { } hero && (hero.Lock || hero.Rank > 0);

    /// <summary>The strongest fighters, each with what the monster catalog teaches.</summary>
    public static float GetAccountBattlePoint()
    {
        var best = HeroLogic.instance.SortedHeroes.Where(static hero => hero.IsHeroType())
            .Select(static hero => hero.GetBattlePoint()).OrderDescending().Take(CountedHeroes).ToList();
        List<ISkill?> learned =
        [
            .. LearningBooks.SkillsOf(HeroLogic.instance.GetCatalogMonsterList()).Select(static skill => new Objects.Skill(skill)),
        ];
        return best.Sum() + StatusCalculator.CalcCatalogSkillPoint(learned) * best.Count;
    }

    /// <summary>A hero from an item deserves the whole show: a legend the first time, who is above them always.</summary>
    public static bool IsNeedHeroDirect(int unit, int tier) =>
        UnitTable.table_.FindData(unit)?.eBattleType.IsFighter() == true
        && (ContentHelper.IsGachaMaxTier(tier) || ContentHelper.IsGachaHighTier(tier) && Qel.Logics.Item.instance.BroughtFirst(unit));

    private static long Beside(long heroId, int step)
    {
        var shown = HeroLogic.instance.ShownHeroIndices;
        int at = shown.IndexOf(heroId);
        return at < 0 ? heroId : shown[(at + step + shown.Count) % shown.Count];
    }

    /// <summary>The skins that a unit can wear. Forms of one hero share them, but for the awakened one.</summary>
    public static List<int> GetUnitSkinTable(int unit)
    {
        var row = UnitTable.table_.FindData(unit);
        if (row is { Group: > 0, eSubType: not SubType.Awake } && row.Group != unit)
        {
            row = UnitTable.table_.FindData(row.Group);
            unit = row?.Group ?? unit;
        }
        if (row is null) return [];
        int[] own = [row.Skin, SkinOf(row.EvolveSkin), SkinOf(row.RankSkin)];
        var costumes = HeroLogic.instance.UnitSkinTables.GetValueOrDefault(unit) ?? [];
        return [.. own.Where(static skin => skin > 0).Union(costumes.Select(static costume => costume.Index))];

        static int SkinOf(int item) => ItemTable.table_.FindData(item) is { eItemType: ItemType.Skin } costume ? costume.TypeValue : 0;
    }

    public static string GetHeroInvenCountText() => $"{HeroLogic.instance.SortedHeroes.Count}/{RoomAt(User.instance.HeroInvenStep)}";

    /// <summary>Offers more room for heroes.</summary>
    public static void OnHeroInvenAdd()
    {
        short step = User.instance.HeroInvenStep, next = (short)(step + 1);
        if (User.instance.GetExpansionTable(ExpansionType.Hero, step) is not { } price) return;
        if (price.ItemIndex == -1 || price.ItemCount == -1)
        {
            uPopupCommon.OpenUI(PopupType.Default, NoMoreRoomText);
            return;
        }
        var resource = ItemHelper.GetResourceType(price.ItemIndex);
        Dialog.AskPrice(
            string.Format(null, MoreRoomText.zorSystemString(), RoomAt(next)),
            resource,
            price.ItemCount,
            () =>
            {
                if (ItemHelper.CheckEnoughResource(price.ItemIndex, price.ItemCount))
                    ClientCoroutine.Start(ProtocolLobby.RequestInvenSlotAdd, (short)ExpansionType.Hero, next);
                else
                    ContentHelper.NeedMoreResources(resource);
            }
        );
    }

    private static int RoomAt(short step) =>
        HeroConst.HeroInvenDefault + (User.instance.GetExpansionTable(ExpansionType.Hero, step)?.Addslot ?? 0);
}
