namespace Server.Features;

/// <summary>The options that follow a player from machine to machine. Only the client knows what they mean.</summary>
internal sealed class Options : Feature
{
    private const int Longest = 100_000;

    protected override void Open()
    {
        On<UserOptionDataReq>((player, _) => new UserOptionDataResp { Version = player.Own<Kept>().Version, Value = player.Own<Kept>().Text });
        On<UserOptionDataSaveReq, UserOptionDataSaveResp>((player, request) =>
        {
            Require(request.Value.Length <= Longest);
            Store.Put(player.Id, new Kept { Version = request.Version, Text = request.Value });
        });
    }

    [Saved("options")]
    private sealed class Kept
    {
        public int Version { get; set; }
        public string Text { get; set; } = "";
    }
}
