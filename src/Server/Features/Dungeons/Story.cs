/*
 * Admits a player to a story stage when DungeonRules finds it reached, judged by the stages
 * cleared and by whether its world is open.
 */
namespace Server.Features;

/// <summary>The stages of the story open one after the other.</summary>
internal sealed class Story : GameKind
{
    protected override DungeonType Type => DungeonType.Normal;

    protected override (int Entry, int Reward) Reasons => (Reason.NormalDungeonEntrance, Reason.NormalDungeonReward);

    public override void Admit(Player player, DungeonTable stage, HeroParty party) =>
        Require(DungeonRules.IsReached(stage.Index, player.HasCleared, world => IsWorldOpen(player, world)), ResultCode.NotFoundNeedDungeonRecord);

    /// <summary>
    /// A world tied to no contents is open from the start.
    /// </summary>
    private static bool IsWorldOpen(Player player, int world) => DungeonRules.ContentsOfWorld(world) is var contents && contents == TownContents.None
        || player.HasReached(contents);
}
