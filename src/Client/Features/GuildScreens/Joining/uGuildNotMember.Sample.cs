/*
 * Opens the sample window through uGuild and starts it on its Nomember contents.
 */
using Host;

public partial class uGuildNotMember : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        SampleGuild.Open<uGuildNotMember>(static window => window.Init(uGuild.GuildContentsType.Nomember), shown);
}
