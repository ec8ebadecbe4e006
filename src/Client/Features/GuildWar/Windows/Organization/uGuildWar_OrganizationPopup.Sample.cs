/*
 * Opens the popup on a sample war and fills its list directly, with no guild request.
 */
using Qel.Logics;

public partial class uGuildWar_OrganizationPopup : ISample
{
    object? ISample.Parameter() => SampleWar.Enter(GuildWar.LeaderPairing);

    void ISample.Fill() => list_.ShowMembers();
}
