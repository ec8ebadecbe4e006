/*
 * Ties the rooms of the competition to the rules in Contest: the overrides mostly hand their
 * question on to Contest.Competition, so admission, fee, scores and prizes are changed there.
 */
using Server.Fights;

namespace Server.Features;

/// <summary>Two players, one against the other.</summary>
internal sealed class CompetitionRooms : RoomKind
{
    private static Contest Contest => Contest.Competition;

    public override sbyte BattleType => Contest.BattleType;

    public override DungeonType Type => Contest.Type;

    public override bool IsDuel => true;

    public override int Size(DungeonTable stage) => MultiPlayConst.CompetitionMemberCount;

    /// <summary>
    /// Stage and party play no part; season, opening hours and ticket decide.
    /// </summary>
    public override void Admit(Player player, DungeonTable stage, HeroParty party) => Contest.Admit(player);

    public override IEnumerable<Player> StandIns(Player waiting, HeroParty party) => Contest.StandIns(waiting);

    public override void Describe(Player player, MultiplayMember member) => Contest.Describe(player, member.PlayerProfile!);

    /// <summary>
    /// The player must already have a seat in the room, for Contest.Charge reads his party from it.
    /// </summary>
    public override void Charge(Player player, Room room) => Contest.Charge(player, room.Stage, room.SeatOf(player.Id)!);

    public override (int Item, int Reason)? Ticket => (Contest.Ticket, Contest.EntranceReason);

    public override void Settle(Room room, FightOutcome outcome, MultiplayResult result)
    {
        // Fills the lines and rewards of the seats themselves; only the season's number goes into
        // the result here.
        Contest.Settle(room.Realm, room.Stage, room.Seats, outcome);
        result.SeasonNum = Contest.In(room.Realm).Season.Number;
    }
}
