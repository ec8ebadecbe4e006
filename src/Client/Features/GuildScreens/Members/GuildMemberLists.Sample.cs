/*
 * Opens the sample guild window and chooses the member list in the uGuildMain inside it, which has
 * to exist.
 */
using Host;

public partial class uGuildMemberList : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        SampleGuild.Open<uGuildMemberList>(
            static window => window.GetComponentInChildren<uGuildMain>()!.Choose(uGuildMain.ContentsType.GuildMember),
            shown
        );
}
