/*
 * Opens the popup on a sample war in its leader pairing state.
 */
using Qel.Logics;

public partial class uGuildWar_OrganizationSettingPopup : ISample
{
    object? ISample.Parameter() => SampleWar.Enter(GuildWar.LeaderPairing);
}
