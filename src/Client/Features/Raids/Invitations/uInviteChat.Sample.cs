/*
 * Fills the chat card with an invitation from a level 42 leader who wears the player's own
 * picture. A raid must be selected already, since the boss is taken from its table.
 */
using Host;
using Qel.Logics;
using Qel.Shared;

public partial class uInviteChat : ISample
{
    // As wide as the chat.
    System.Numerics.Vector2 ISample.Room => new(520, Height);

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
