/*
 * Gives the party popup a Param with the sample party.
 */
using Qel.Logics;

public partial class uGuildRaid_PartyInfoPopup : ISample
{
    object ISample.Parameter() => new Param { playerProfiles = SampleGuildRaid.Party() };
}
