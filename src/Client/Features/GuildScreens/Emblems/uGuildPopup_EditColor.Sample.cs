/*
 * Opens the palette on the cloth of a sample guild's emblem.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uGuildPopup_EditColor : ISample
{
    object ISample.Parameter()
    {
        Guild.instance.EditGuildImage = SampleGuild.Join().Image;
        return EmblemType.Background;
    }
}
