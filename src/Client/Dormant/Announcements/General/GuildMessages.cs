/*
 * Messages for choosing a guild emblem: a preview names it by type and index, a selection by its
 * table row.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class GuildEmblemTypePreview : Messenger<GuildEmblemTypePreview>
{
    public bool isOn;
    public int arrayIndex;
    public EmblemType type;
}

public class GuildEmblemTypeSelect : Messenger<GuildEmblemTypeSelect>
{
    public bool isOn;
    public GuildEmblemTable? guildEmblemTable;

    protected override void OnReset() => guildEmblemTable = null;
}
