/*
 * Opens the editor as the guild window's EditEmblem contents, for a sample.
 */
using Host;

public partial class uGuildEmblemEdit : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        SampleGuild.Open<uGuildEmblemEdit>(static window => window.Init(uGuild.GuildContentsType.EditEmblem), shown);
}
