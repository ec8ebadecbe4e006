/*
 * Decides who may enter the side stories, the subjugations and the tower. Each Admit refuses by
 * throwing through Require and changes nothing on the player. Episodes and Tower compare the stage
 * with a progress mark on the user, while Subjugations asks for cleared stages. Tower shares the
 * class check of Subjugations and adds its own rules on lines, power and looks.
 */
namespace Server.Features;

/// <summary>The episodes are read one stage after the other.</summary>
internal sealed class Episodes : GameKind
{
    protected override DungeonType Type => DungeonType.BreakInTime;

    protected override (int Entry, int Reward) Reasons => (Reason.BreakInTimeEntrance, Reason.BreakInTimeReward);

    public override void Admit(Player player, DungeonTable stage, HeroParty party) =>
        Require(EntryRules.IsEpisodeStageOpen(stage.Index, player.User.BreakinTimeDif), ResultCode.NotFoundNeedDungeonRecord);
}

/// <summary>Each difficulty opens with the one before, and asks for more classes in the party.</summary>
internal sealed class Subjugations : GameKind
{
    protected override DungeonType Type => DungeonType.Subjugation;

    protected override (int Entry, int Reward) Reasons => (Reason.SubjugationEntrance, Reason.SubjugationReward);

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        var row = SubjugationTable.table_.Values.FirstOrDefault(row => row.Stages().Contains(stage.Index)) ?? throw Refuse(ResultCode.NotFoundKey);
        // The position in the row's stages, counted from 0, is the difficulty; it selects both the
        // opening condition and the classes asked for.
        int difficulty = Array.IndexOf(row.Stages(), stage.Index);
        Require(row.IsOpen(difficulty, player.HasCleared), ResultCode.NotFoundNeedDungeonRecord);
        RequireClasses(row.Classes(difficulty), player.Members(party));
    }

    /// <summary>
    /// Match yields a list of flags, and a single false refuses the party.
    /// </summary>
    internal static void RequireClasses(List<BattleType> asked, List<Hero> heroes) =>
        Require(!EntryRules.Match(asked, heroes.Select(static hero => UnitTable.GetData(hero.Unit))).Contains(false), ResultCode.InvalidDungeonCheck);
}

/// <summary>Only the next floor of the tower can be entered, by a party that keeps its rules.</summary>
internal sealed class Tower : GameKind
{
    protected override DungeonType Type => DungeonType.Infinity;

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        // The lowest floor above the mark: with a mark of 10 and floors 11 and 12, only 11 can be
        // entered. After the last floor this is null, and the next check refuses.
        var next = DungeonTable.table_.Values.Where(row => row.eDungeonType == Type && row.Index > player.User.LastPlayInfinityId).MinBy(static row => row.Index);
        Require(next == stage, ResultCode.NotFoundNeedDungeonRecord);
        var (rules, heroes) = (DungeonEntryRegulationTable.GetData(stage.Index), player.Members(party));
        Subjugations.RequireClasses(rules.Classes(), heroes);
        // Counts the filled slots of each line; ids of 0 or less are empty slots. With three slots
        // in a line, 5, 0, 7, 0, 0, 9 gives 2 and 1.
        List<int> lines = [.. party.Heroes!.Chunk(PartyRules.SlotsInLine).Select(static line => line.Count(static id => id > 0))];
        float power = heroes.Sum(static hero => StatusCalculator.Of(hero)[StatusType.BattlePower]);
        // A hero with no skin chosen is judged by the default skin of the unit.
        var looks = heroes.ConvertAll(static hero => (UnitTable.GetData(hero.Unit), UnitSkinTable.GetData(hero.Skin > 0 ? hero.Skin : UnitTable.GetData(hero.Unit).Skin)));
        Require(!rules.Check(lines, power, looks).Contains(false), ResultCode.InvalidDungeonCheck);
    }
}
