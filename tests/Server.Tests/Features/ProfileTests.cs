namespace Server.Tests.Features;

public class ProfileTests : ServerWorld
{
    private static PlayerInfoSetReq Rename(string name) => new() { Type = 2, Player = new() { Nickname = name } };

    [Fact]
    public void A_name_belongs_to_one_player_and_its_changes_are_remembered()
    {
        var other = LogIn("other");
        Ask<PlayerInfoSetResp>(Rename("Marigold"));
        Assert.Equal(ResultCode.InvalidNickname, Refused(Rename("MARIGOLD"), by: other));
        Assert.Equal(ResultCode.InvalidNickname, Refused(Rename("_hidden")));
        Pass(TimeSpan.FromDays(2));
        Ask<PlayerInfoSetResp>(Rename("Tansy"));

        Restart();
        Assert.Equal("Tansy", Me.Profile.Nickname);
        var changes = Ask<NameChangeLogResp>(new NameChangeLogReq { TargetUserId = Me.Id }, by: other).LogList!;
        Assert.Equal(["Marigold", "Tansy"], changes.Select(static change => change.NewName));
        Assert.Equal(TimeSpan.FromDays(2), changes[1].RegDate - changes[0].RegDate);
    }
}
