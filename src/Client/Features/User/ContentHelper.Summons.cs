using DesignConfig;
using Qel.Shared;

namespace Qel.Helpers;

/// <summary>Summons: their rows, titles and how their results are shown.</summary>
public static partial class ContentHelper
{
    private const int OtherMail = 99999;

    public static int GetBannerGroupIndex(TreasureKey treasureKey, int treasureName) =>
        DrawingManager.instance!.GetTreasureGroups(treasureKey)?.IndexOf(treasureName) ?? -1;

    /// <summary>The number of the title's text.</summary>
    public static int GetGachaTitle(TreasureTable table)
    {
        bool usual = table.eProbabilityValue == ProbabilityValue.Default;
        return table.eTreasureType switch
        {
            TreasureType.Hero => usual ? Texts.Heroes : 1300343,
            TreasureType.SealHero => usual ? 1984 : 1300344,
            TreasureType.Equip => usual ? 1985 : 1300343,
            TreasureType.SealEquip => usual ? 1998 : 1300344,
            TreasureType.SealAccessories => usual ? 2523 : 1300344,
            TreasureType.LegendHero => 1996,
            TreasureType.LegendEquip => 1999,
            TreasureType.SelectHero => 1997,
            TreasureType.LegendAccessories => 2524,
            TreasureType.MythicHero => 2000,
            TreasureType.FirstSummonHero10 => Texts.Heroes,
            _ => Texts.Purchase,
        };
    }

    public static bool IsGachaMaxTier(int tier) => tier >= GlobalDataConfig.Config.gachaEffectMaxTier;
    public static bool IsGachaHighTier(int tier) => tier >= GlobalDataConfig.Config.gachaEffectHighTier;

    public static GachaConfig.GachaDirecting GetGachaDirecting(UnitTable table, TreasureType treasureType) => Choose(
        treasureType == TreasureType.MythicHero ? GachaConfig.Config.gachaMythicHeroDirecting : GachaConfig.Config.gachaHeroDirecting,
        item => (item.Tier <= 0 || item.Tier == table.Tier) && (!item.IsAwake || table.eSubType == SubType.Awake));

    public static GachaConfig.GachaDirecting GetGachaDirecting(EquipItemTable table) => Choose(GachaConfig.Config.gachaEquipDirecting,
        item => (item.Tier < 1 || item.Tier == table.ItemTier) && (item.Grade < 1 || item.Grade == table.ItemGrade)
            && (!item.IsPrivate || table.EquipType == (short)ItemSubType.Private) && (!item.IsOnly || table.Only != -1));

    public static GachaConfig.GachaDirecting GetGachaDirectingDefault() => GachaConfig.Config.defaultGachaDirecting;

    public static float GetCardFlipWaitTime(bool isSelectEffect) =>
        isSelectEffect ? GlobalDataConfig.Config.gachaCardFlipWaitLighting : GlobalDataConfig.Config.gachaCardFlipWait;

    public static MailTable GetMailTableInfoOfType(int mailType) =>
        MailTable.table_.Values.FirstOrDefault(row => row.MailType == mailType) ?? MailTable.GetData(OtherMail);

    private static GachaConfig.GachaDirecting Choose(List<GachaConfig.GachaItemDirecting> entries, Predicate<GachaConfig.GachaItem> fits) =>
        entries.Find(entry => entry.Item is { } item && fits(item))?.Directing ?? GetGachaDirectingDefault();
}
