using Qel.Logics;
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

namespace Qel.Helpers;

/// <summary>Answers for raid, guild raid, world raid and subjugation alike. A boss index is the key of the boss's row.</summary>
public static partial class RaidInfoHelper
{
    public const string LargePicture = "_select";

    /// <summary>The easiest first, without the free places.</summary>
    public static List<int> GetDungeonIndexList(DungeonType type, int bossIndex) =>
        [
            .. (type == DungeonType.Subjugation ? Subjugation(bossIndex)?.Stages() : Boss(type, bossIndex)?.DungeonIndex)?.Where(
                static index => index > 0
            ) ?? [],
        ];

    public static List<int> GetDungeonIndexList(DungeonType type) =>
        GetDungeonIndexList(type, HasBossRows(type) || type == DungeonType.Subjugation ? GetSelectedBossIndex(type) : 0);

    public static int GetDungeonDifficultyCount(DungeonType type, int bossIndex) => GetDungeonIndexList(type, bossIndex).Count;

    public static int GetSelectedBossIndex(DungeonType type)
    {
        int index = type switch
        {
            DungeonType.Raid or DungeonType.Guild_Raid => IRaidLogic.Of(type)!.SelectedTable?.Index ?? -1,
            DungeonType.Subjugation => Dungeon.instance.SelectSubjugation,
            DungeonType.WorldRaid => WorldRaid.instance.GetBossRaidTableOfTabNum(WorldRaid.instance.OpenDungeonTabNum)?.Index ?? -1,
            _ => Failed($"Invalid DungeonType (DungeonType: {type})", -1),
        };
        return index >= 0 ? index : Failed($"Cannot find selected boss index (DungeonType: {type})", -1);
    }

    public static int GetSelectedDifficulty(DungeonType type) => type switch
    {
        DungeonType.Raid or DungeonType.Guild_Raid => (int)IRaidLogic.Of(type)!.RaidDifficulty,
        DungeonType.Subjugation => (int)Dungeon.instance.SubjugationDungeonDifficulty,
        DungeonType.WorldRaid => 0,
        _ => Unserved(type, 0),
    };

    public static List<ItemInfo> GetRewardList(DungeonType type, DungeonTable dungeon) => type switch
    {
        DungeonType.Raid => ItemHelper.GetDungeonRewardItemList(dungeon),
        DungeonType.Guild_Raid => [], // it pays when the whole raid is over
        DungeonType.WorldRaid => ItemHelper.GetDungeonRewardItemList(dungeon,
                DungeonDropTable.table_.Values.FirstOrDefault(row =>
                    row.GroupID == dungeon.Droplink_GroupID && row.eDungeonDropType == DungeonDropType.Score
                ))
            .FindAll(static reward => reward.ItemTable?.Index != ItemCode.Gold),
        _ => Unserved<List<ItemInfo>>(type, []),
    };

    public static List<int> GetBossTableList(DungeonType type) => type switch
    {
        DungeonType.Raid or DungeonType.Guild_Raid => IRaidLogic.Of(type)!.BossRaidTableList.ConvertAll(static row => row.Index),
        DungeonType.Subjugation => [.. SubjugationTable.table_.Values.Select(static row => row.Index).Where(static index => index > 0)],
        DungeonType.WorldRaid => [.. RaidRules.Bosses(RaidType.World_Raid).Select(static row => row.Index)],
        _ => Unserved<List<int>>(type, []),
    };

    /// <summary>0 where there is none.</summary>
    public static int GetDungeonIndex(DungeonType type, int bossIndex, int difficulty) => type == DungeonType.Subjugation
        ? SubjugationTable.GetData(bossIndex).Stages().ElementAtOrDefault(difficulty)
        : HasBossRows(type) ? DungeonTable.GetData(BossRaidTable.GetData(bossIndex).DungeonIndex.ElementAtOrDefault(difficulty)).Index : 0;

    /// <summary>Numbers of level texts. Here and below, the outputs stay as they are for a boss who doesn't exist.</summary>
    public static void GetDungeonTitleName(DungeonType type, int bossIndex, ref int title, ref int name)
    {
        if (type == DungeonType.Subjugation && SubjugationTable.table_.FindData(bossIndex) is { } target)
            (title, name) = (target.DungeonMainTitle, target.DungeonSubTitle);
        if (!HasBossRows(type) || BossRaidTable.table_.FindData(bossIndex) is not { } row) return;
        var boss = RaidBoss.Of(row, 0);
        (title, name) = (boss.Skin.Title, boss.Unit.Name);
    }

    public static void GetDungeonBgImagePath(DungeonType type, int bossIndex, ref string folder, ref string name) =>
        GetImagePath(type, bossIndex, large: true, ref folder, ref name);

    private static void GetImagePath(DungeonType type, int bossIndex, bool large, ref string folder, ref string name)
    {
        if (type == DungeonType.Subjugation && Subjugation(bossIndex) is { } target)
            (folder, name) = (target.IconFolder, target.Icon_Gate + (large ? LargePicture : ""));
        if (Boss(type, bossIndex) is { } row)
            (folder, name) = (RaidBoss.Of(row, 0).Dungeon.IconFolder, large ? row.RaidImage : $"{row.Btnimage}");
    }

    private static bool HasBossRows(DungeonType type) => type is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid;

    private static BossRaidTable? Boss(DungeonType type, int bossIndex) =>
        !HasBossRows(type)
            ? null
            : BossRaidTable.table_.FindData(bossIndex)
                ?? Failed<BossRaidTable?>($"Cannot find BossRaidTable (DungeonType: {type}, Index: {bossIndex})", null);

    private static SubjugationTable? Subjugation(int bossIndex) => SubjugationTable.table_.FindData(bossIndex)
        ?? Failed<SubjugationTable?>($"Cannot find SubjugationTable (DungeonType: {DungeonType.Subjugation}, Index: {bossIndex})", null);

    private static T Unserved<T>(DungeonType type, T instead) => Failed($"Invalid dungeon type (DungeonType: {type})", instead);

    private static T Failed<T>(string error, T instead)
    {
        QelDebug.LogError(error);
        return instead;
    }
}
