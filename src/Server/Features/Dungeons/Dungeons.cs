namespace Server.Features;

/// <summary>The stages that the player has cleared.</summary>
internal sealed class Dungeons : Feature
{
    protected override void Open()
    {
        On<DungeonRecordsReq>((player, _) => new DungeonRecordsResp { Records = player.Dungeons });
    }
}

[Saved("dungeons")]
internal sealed class DungeonProgress
{
    public List<DungeonRecord> Records { get; set; } = [];
}

internal static class PlayerDungeons
{
    extension(Player player)
    {
        public List<DungeonRecord> Dungeons => player.Own<DungeonProgress>().Records;
    }
}
