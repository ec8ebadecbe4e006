/*
 * Holds which battle is chosen and answers whether the player may start it. SetDungeonReady stores
 * the stage, its type and its chapter, and the rest of the class reads them from there. The checks
 * for party, storage, energy and way are separate, and the caller combines them; CheckHeroList
 * relies on the stage stored before. Some checks also speak to the player: the energy check offers
 * more energy, and the entrance check shows a note if asked to. OnDungeonDifficulty keeps the
 * chosen difficulty for each of four battle types.
 */
using Qel.Helpers;
using Qel.Shared;
using QelMessenger;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>Whether a battle may be entered, and which one it is.</summary>
public partial class Dungeon
{
    /// <summary>Up to this stage nobody is asked to fill the party.</summary>
    private const int LastLessonStage = 10103;

    public enum EntryCheck
    {
        Success, EmptyParty, NotFullParty, FullHeroInventory, FullInventory, FullGold, FullHeroCoin, DieHero,
        NoMatchBattleType,
    }

    /// <summary>A stage with the chapter and difficulty that it belongs to.</summary>
    public class SelectDungeonData(int dungeonIndex)
    {
        /// <summary>
        /// Chapter and difficulty are worked out once, from the constructor's argument. Setting
        /// this later leaves both as they are, so another stage needs a new object.
        /// </summary>
        public int DungeonIndex { get; set; } = dungeonIndex;
        public int ChapterIndex { get; set; } = Common.GetChapterTableIndex(dungeonIndex);
        public int Difficulty { get; set; } = Common.GetDungeonGrade(dungeonIndex);
    }

    public DungeonType battleDungeonType_;
    public int battleDungeonIndex_;
    public long bossKillHeroId_;

    /// <summary>The kind of the battle that is entered or played.</summary>
    public DungeonType BattleDungeonType => battleDungeonType_;
    public int BattleDungeonIndex => battleDungeonIndex_;
    public int BattleChapterIndex { get; private set; }

    /// <summary>The battle plays its story scenes.</summary>
    public bool IsScenario { get; set; }
    public int RevivalCount { get; set; }
    public DateTime BattleStarted { get; set; }

    public Difficulty NormalDungeonDifficulty { get; private set; }

    public void SetDungeonReady(int dungeonIndex, bool isScenario) => SetDungeonReady(DungeonTable.GetData(dungeonIndex), isScenario);

    /// <summary>
    /// All ways of choosing a battle shown in this class end here. The index is stored first,
    /// because the chapter is derived from it.
    /// </summary>
    public void SetDungeonReady(DungeonTable dungeonTable, bool isScenario)
    {
        (battleDungeonIndex_, battleDungeonType_) = (dungeonTable.Index, dungeonTable.eDungeonType);
        BattleChapterIndex = GetChapterTableIndex(battleDungeonIndex_);
        QelDebug.Log(
            $"Dungeon.<color=yellow>SetDungeonReady</color>() (DungeonType: <color=orange>{battleDungeonType_}</color>, DungeonIndex: {battleDungeonIndex_})"
        );
        // The "or" joins patterns, not conditions, so isScenario is required for all three types;
        // any other type plays without scenes.
        IsScenario = isScenario && battleDungeonType_ is DungeonType.Normal or DungeonType.BreakInTime or DungeonType.Hero;
        if (battleDungeonType_ != DungeonType.Normal)
            return;
        // Only story stages are remembered as the last selection, so a weekly or hero battle in
        // between doesn't move the player's place in the story.
        LastSelectedNormalDungeonIndex = battleDungeonIndex_;
        QelDebug.Log($"Qel.Logic.Dungeon.SetDungeonReady() - DungeonIndex_ : {battleDungeonIndex_}");
    }

    /// <summary>
    /// Back to no stage and the story type. Chapter, scenario flag and revival count keep their
    /// values.
    /// </summary>
    public void InitDungeonType()
    {
        QelDebug.Log("Dungeon.<color=yellow>InitDungeonType</color>()");
        (battleDungeonIndex_, battleDungeonType_) = (0, DungeonType.Normal);
    }

    public int GetDungeonPartyIndex() => Party.instance.GetPartyIndex(BattleDungeonType);

    public int GetMaxRevivalCount(DungeonType dungeonType) => DungeonRules.MostRevivals(dungeonType);

    /// <summary>-1 when no revival is left.</summary>
    public int GetRevivalCost(DungeonType dungeonType) => DungeonRules.RevivalCost(dungeonType, RevivalCount);

    /// <summary>The first thing that is in the way. The stage has to be made ready before.</summary>
    public static EntryCheck CheckHeroList(DungeonType dungeonType)
    {
        // Ids of 0 or less are dropped as empty places, and a missing party counts as an empty
        // one.
        long[] members =
        [
            .. Party.instance.GetParty(dungeonType, Party.instance.GetPartyIndex(dungeonType))?.HeroPartyList().Where(static id => id > 0)
                ?? [],
        ];
        // The order decides which obstacle is reported when there are several: an empty party goes
        // before full storage, and both before the checks that belong to one type.
        if (members.Length == 0) return EntryCheck.EmptyParty;
        if (CheckInven() is not EntryCheck.Success and var full) return full;
        if (dungeonType == DungeonType.Maze && members.Any(Maze.instance.IsDieHero)) return EntryCheck.DieHero;
        if (dungeonType == DungeonType.Hero && User.instance.HeroCoin >= Global.Int((int)eGlobalTableKey.HeroCoinMax))
            return EntryCheck.FullHeroCoin;
        if (User.instance.Gold >= (long)Global.Value((int)eGlobalTableKey.GoldValue)) return EntryCheck.FullGold;
        if (members.Length >= GlobalVariable.maxPartyMember_) return EntryCheck.Success;
        // Reads the stored stage, not an argument. With an older stage still stored, a short party
        // could be let through or stopped by mistake.
        if (instance.BattleDungeonIndex is >= GameConsts.World1_StartDungeonIndex and <= LastLessonStage) return EntryCheck.Success;

        // Compared by unit, not by hero id: a second copy of a unit already in the party is no
        // reason to ask for more. A short party is reported only if the player owns a hero of
        // another unit that may be shown.
        var units = members.Select(static id => Hero.instance.GetHero(id)?.HeroUnit).ToHashSet();
        return Hero.instance.HeroList.Any(hero =>
            !units.Contains(hero.HeroUnit) && DesignConfig.GlobalDataConfig.IsShowHeroDetailUnit(hero.HeroUnit)
        )
            ? EntryCheck.NotFullParty
            : EntryCheck.Success;
    }

    /// <summary>
    /// When both are full, the heroes are reported.
    /// </summary>
    public static EntryCheck CheckInven() => Hero.instance.CheckHeroFull() ? EntryCheck.FullHeroInventory
        : Item.instance.CheckInventoryFull() ? EntryCheck.FullInventory
        : EntryCheck.Success;

    /// <summary>What to say of a storage that is too full for a battle; nothing when all have room.</summary>
    public static int? FullStorageText() => CheckInven() switch
    {
        EntryCheck.FullHeroInventory => Texts.HeroesFull,
        EntryCheck.FullInventory => Texts.BagFull,
        _ => null,
    };

    /// <summary>
    /// A free stage skips the energy check altogether, so that no offer of energy pops up for it.
    /// </summary>
    public static bool CheckNeedEnergy(DungeonTable dungeonTable) =>
        DungeonRules.IsFree(dungeonTable, instance.IsCleared(dungeonTable.Index)) || CheckNeedEnergy(dungeonTable.NeedEnergy);

    /// <summary>Whoever is short of it is always offered more.</summary>
    public static bool CheckNeedEnergy(int needEnergy)
    {
        // Having exactly the needed amount is enough.
        if (User.instance.Energy >= needEnergy) return true;
        ContentHelper.NeedMoreResources(eResrouceType.Energy);
        return false;
    }

    public static bool CheckDungeonEntrance(int dungeonIndex, bool showNotify)
    {
        // -1 is what GetNextInfinity gives when no stage is left, and it isn't looked up in the
        // table.
        if (dungeonIndex == -1) return true;
        int level = DungeonTable.GetData(dungeonIndex).NeedLevel;
        // The way comes before the level, so a player who lacks both is told only to clear the
        // way.
        string? refusal =
            !DungeonRules.IsReached(dungeonIndex, instance.IsCleared, IsOpenWorldContents) ? Texts.ClearWayFirst.zorSystemString()
            : User.instance.Level < level ? string.Format(Texts.AccountLevelTooLow.zorSystemString(), level)
            : null;
        if (refusal is not null && showNotify) Dialog.Note(refusal);
        return refusal is null;
    }

    /// <summary>
    /// A world with no contents of its own counts as open; for the others the contents must have
    /// been reached.
    /// </summary>
    public static bool IsOpenWorldContents(int world) =>
        DungeonRules.ContentsOfWorld(world) is var contents && contents == TownContents.None
        || ContentHelper.IsReachedContents(contents);

    /// <summary>A world opens with the end of the first grade of the one before.</summary>
    public static bool IsOpenWorld(int world) => world < 2 || world <= Common.GetMaxWorld()
        && instance.IsCleared(Common.GetDungeonIndex(world - 1, 0, Common.GetMaxChapter(world - 1), DungeonRules.StagesInChapter));

    public static string GetDifficultyString(int difficulty, bool applyColor)
    {
        // Picks a text id, then looks up the text. 1 to 4 are added to the first id, 6 gives 12000
        // and 9 gives 12003; 0 and anything out of range give the first difficulty. For 5 the name
        // depends on the battle that is stored at the moment, so the same number can read
        // differently after SetDungeonReady.
        string name = (difficulty switch
        {
            >= 1 and <= 4 => Texts.FirstDifficulty + difficulty,
            5 => instance.BattleDungeonType == DungeonType.Hero ? Texts.FirstAbyss : 3086,
            >= 6 and <= 9 => 12000 + difficulty - 6,
            _ => Texts.FirstDifficulty,
        }).zorSystemString();
        return applyColor ? string.Format(Texts.InParentheses.zorSystemString(), name) : name;
    }

    /// <summary>
    /// Types without contents of their own give None, and both kinds of raid share one entry.
    /// </summary>
    public static TownContents GetTownContentsOfDungeonType(DungeonType dungeonType) => dungeonType switch
    {
        DungeonType.Normal => TownContents.Adventure,
        DungeonType.Weekly => TownContents.DailyDungeon,
        DungeonType.Hero => TownContents.HeroDungeon,
        DungeonType.Raid or DungeonType.Raid_Solo => TownContents.Raid,
        DungeonType.Maze => TownContents.Maze,
        DungeonType.BreakInTime => TownContents.BreakInTime,
        DungeonType.Guild_Raid => TownContents.GuildRaid,
        DungeonType.Subjugation => TownContents.Subjugation,
        DungeonType.WorldRaid => TownContents.WorldRaid,
        DungeonType.Infinity => TownContents.Infinity,
        _ => TownContents.None,
    };

    private void OnDungeonDifficulty(IMessenger message)
    {
        // Other messages are ignored, and a difficulty for a type not listed below changes
        // nothing.
        if (message is not DungeonDifficulty chosen) return;
        var difficulty = (Difficulty)chosen.Difficulty;
        if (chosen.DungeonType == DungeonType.Normal) NormalDungeonDifficulty = difficulty;
        else if (chosen.DungeonType == DungeonType.Weekly) WeeklyDungeonDifficulty = difficulty;
        else if (chosen.DungeonType == DungeonType.Hero) HeroDungeonDifficulty = difficulty;
        else if (chosen.DungeonType == DungeonType.Subjugation) SubjugationDungeonDifficulty = difficulty;
    }
}
