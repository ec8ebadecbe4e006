/*
 * Checks what players may do with their names and what others see of them. Rename builds the
 * profile request and NameChangeReq is the second way to a new name; both are held against the
 * same price. Some steps are sent by a second player, to show that names are taken for everybody
 * and that log and power are visible to others.
 */
namespace Server.Tests.Features;

public class ProfileTests : ServerWorld
{
    private const int Quill = 8102;

    private static PlayerInfoSetReq Rename(string name) => new() { Type = 2, Player = new() { Nickname = name } };

    [Fact]
    public void A_name_belongs_to_one_player_and_its_changes_are_remembered()
    {
        var other = LogIn("other");
        Assert.Equal(ResultCode.InvalidNickname, Refused(Rename("_hidden")));
        Ask<PlayerInfoSetResp>(Rename("Marigold"));
        // Names are compared without regard to case, so the capitals do not make this a different
        // name.
        Assert.Equal(ResultCode.InvalidNickname, Refused(Rename("MARIGOLD"), by: other));
        Pass(TimeSpan.FromDays(2));
        // Only the first name is free.
        Assert.Equal(ResultCode.InsufficientItem, Refused(Rename("Tansy")));
        Assert.Equal(ResultCode.InsufficientItem, Refused(new NameChangeReq { NewName = "Tansy" }));
        // Puts the item there directly; the change that was just refused now passes and uses it
        // up.
        Me.Items.Add(new Item { Id = Quill, Count = 1 });
        Ask<NameChangeResp>(new NameChangeReq { NewName = "Tansy" });
        Assert.Equal(0, Me.Count(Quill));

        Restart();
        Assert.Equal("Tansy", Me.Profile.Nickname);
        var changes = Ask<NameChangeLogResp>(new NameChangeLogReq { TargetUserId = Me.Id }, by: other).LogList!;
        // The log runs from oldest to newest and leaves out refused attempts.
        Assert.Equal(["Marigold", "Tansy"], changes.Select(static change => change.NewName));
        Assert.Equal(TimeSpan.FromDays(2), changes[1].RegDate - changes[0].RegDate);
    }

    [Fact]
    public void Others_see_the_power_of_the_party_as_it_is_now()
    {
        var other = LogIn("other");
        int before = Power();
        // Changes the heroes without a request, so no saving of a party announces the new power.
        Me.Heroes.ForEach(static hero => hero.Level = 20);
        Ask<FriendContextResp>(new FriendContextReq());
        // The lower bound is one above the old value, so an unchanged power fails the test.
        Assert.InRange(Power(), before + 1, int.MaxValue);

        int Power() => Ask<PlayerInfoResp>(new PlayerInfoReq { PlayerId = Me.Id }, by: other).Player!.BattlePoint;
    }
}
