using Host;
using Qel.Logics;
using Qel.Shared;

public partial class uInviteChat : ISample
{
    void ISample.Fill() =>
        Init(
            new(
                new()
                {
                    LeaderName = "Juniper",
                    LeaderLevel = 42,
                    LeaderProfileImage = Qel.Logics.User.instance.Profile.Image,
                    BattleIndex = Raid.instance.SelectedTable!.DungeonIndex02,
                    Difficulty = 2,
                },
                "",
                0
            )
        );
}
