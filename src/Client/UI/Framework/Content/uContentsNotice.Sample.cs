using Qel.Shared;

public partial class uContentsNotice : ISample
{
    void ISample.Fill() => SetContent(Qel.Shared.TownContents.GuildRaid, face: 305);
}
