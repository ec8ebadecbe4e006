using Host;

public partial class uGuildSkill : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        SampleGuild.Open<uGuildSkill>(
            static window => window.GetComponentInChildren<uGuildMain>()!.Choose(uGuildMain.ContentsType.GuildSkill),
            shown,
            leads: true
        );
}
