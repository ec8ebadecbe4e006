/*
 * Plays raid rooms in a realm whose referee is scripted, and checks who pays a ticket and who is
 * rewarded. Tests set players up with Equip, and BeginWithGuest takes a room for two from its
 * creation into a running fight. Decide or Restart then ends that fight, and currencies, mails and
 * recorded wins are read from the players afterwards.
 */
using Server.Features;

namespace Server.Tests;

public class RaidRoomTests : RoomWorld
{
    /// <summary>
    /// A win at Opener unlocks Easy. For Normal a win at SoloEasy counts as well, but one at
    /// OtherBoss doesn't.
    /// </summary>
    private const int Opener = 10410, Easy = 60101, Normal = 60201, SoloEasy = 61101, OtherBoss = 60102;

    [Theory]
    [InlineData(Easy, 1, new int[0], ResultCode.NotFoundNeedDungeonRecord)]
    [InlineData(Easy, 0, new[] { Opener }, ResultCode.InsufficientEntryTicket)]
    [InlineData(Normal, 1, new[] { Opener, OtherBoss }, ResultCode.NotFoundNeedDungeonRecord)]
    [InlineData(Normal, 1, new[] { Opener, SoloEasy }, 0)]
    public void A_raid_needs_a_ticket_and_a_win_at_the_difficulty_before(int stage, int tickets, int[] cleared, int code)
    {
        Equip(Me, tickets, cleared);
        Assert.Equal(code, ((Response)Send(Creation(stage))!).ResultCode);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_win_pays_and_by_the_place_in_damage(bool wins)
    {
        var (host, gold) = (Me, Held(Me, ItemCode.Gold));
        var (guest, room) = BeginWithGuest();
        // The referee builds Units anew when the fight opens, so damage can be set only now, and
        // it must be there before Decide runs the jobs. The guest's 500 against the host's
        // untouched count gives ranks 1 and 2.
        Referee.Units.Find(unit => unit.UserId == guest.Id)!.Dealt = 500;
        Decide(wins);

        var answer = ResultOf(room);
        // The host had one ticket, so 0 shows that a defeat costs it too.
        Assert.Equal((0, wins, wins), (Held(host, ItemCode.RaidTicket), host.HasCleared(Easy), guest.HasCleared(Easy)));
        Assert.Equal(answer.Rewards?.GameMoney ?? 0, Held(host, ItemCode.Gold) - gold);
        Assert.Equal(wins ? [(host.Id, 2), (guest.Id, 1)] : [], answer.MultiplayResult!.GameRewardList!.Select(static line => (line.UserId, line.Rank)));
        var second = RaidRules.DropsOf(DungeonTable.GetData(Easy), 2)!;
        if (wins) Assert.InRange(answer.Rewards!.GameMoney, second.GoldMin, second.GoldMax);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Who_is_cut_off_when_the_others_win_is_paid_by_mail_unless_he_has_declined_to_come_back(bool declines, bool isPaid)
    {
        var (guest, room) = BeginWithGuest();
        long gold = Held(guest, ItemCode.Gold);
        Drop(room, guest);
        if (declines) Ask<MultiplayCancelInviteResp>(new MultiplayCancelInviteReq { PartyId = room }, guest);
        Decide(true);
        var mails = Mailboxes.Waiting(guest);
        Assert.Equal(isPaid, mails.Exists(static mail => (MailType)mail.Type == MailType.RaidReward && mail.Attachment is { Id: ItemCode.Gold, Count: > 0 }));
        // His purse stays as it was even when he is paid, because the gold waits in the mail.
        Assert.Equal((gold, isPaid), (Held(guest, ItemCode.Gold), guest.HasCleared(Easy)));
        // All see what he has got, and he too if his link comes back.
        var line = ResultOf(room).GameRewardList!.Find(line => line.UserId == guest.Id);
        Assert.Equal(isPaid, line?.Rewards!.Exists(static prize => prize.Id == ItemCode.Gold) ?? false);
        if (isPaid) Assert.True(ResultOf(room, guest).Rewards is { GameMoney: 0, RemainingRewards.GameMoney: > 0 });
    }

    [Fact]
    public void A_fight_that_ends_with_its_server_costs_only_the_host_his_ticket()
    {
        Host = Me;
        var (guest, _) = BeginWithGuest();
        (long host, long other) = (Me.Id, guest.Id);
        Assert.Equal((0, 0), (Held(Me, ItemCode.RaidTicket), Held(guest, ItemCode.RaidTicket)));
        // Players belong to the realm that closes here, so their ids were taken before. Both
        // tickets were already spent; afterwards only the guest's count goes from 0 back to 1.
        Restart();
        Pass(TimeSpan.FromSeconds(1));
        Assert.Equal((0, 1), (Held(Realm.Players[host], ItemCode.RaidTicket), Held(Realm.Players[other], ItemCode.RaidTicket)));
    }

    private (Player Guest, int Room) BeginWithGuest()
    {
        var guest = Equip(LogIn("guest"), 1, Opener);
        Equip(Me, 1, Opener).Own<FriendBook>().Friends.Add(guest.Id);
        Ask<MultiplayCreateResp>(Creation(Easy));
        // The leader gets an invitation to his own room too, and the number is read from it.
        int room = Invited();
        Enter(room, Me);
        Ask<MultiplayInviteResp>(new MultiplayInviteReq { PartyId = room, InviteIdList = [guest.Id] });
        Enter(room, guest);
        Begin(room, Me, guest);
        return (guest, room);
    }

    private static MultiplayCreateReq Creation(int stage) =>
        new() { BattleType = PartyBattleType.Raid, BattleIndex = stage, Difficulty = (sbyte)DungeonTable.GetData(stage).DungeonGrade };

    private static long Held(Player player, int code) => Currency.Of(code)!.Held(player);

    /// <summary>
    /// Sets the count of tickets instead of adding to it, so a test knows exactly what is held.
    /// </summary>
    private static Player Equip(Player player, int tickets, params int[] cleared)
    {
        (player.Profile.Level, player.User.RaidDungeonTicket) = (60, tickets);
        foreach (int stage in cleared) player.RecordWin(DungeonTable.GetData(stage), DungeonRules.MostStars);
        return player;
    }
}
