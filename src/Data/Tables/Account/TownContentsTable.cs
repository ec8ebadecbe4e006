/// <summary>A content of the town: what opens it and where the lobby shows it.</summary>
[Table(13)]
public partial class TownContentsTable
{
    public partial int Index { get; set; }
    public partial int ContentsName { get; set; }
    public partial int ContentsDesc { get; set; }
    public partial int NeedDungeon { get; set; }
    /// <summary>
    /// NeedType tells what NeedValue counts: with 1 (PlayerLv) a NeedValue of 10 is a player level,
    /// with 2 (GuildLv) a guild level.
    /// </summary>
    public partial short NeedType { get; set; }
    public partial int NeedValue { get; set; }
    [Default("contents")] public partial string IconFolder { get; set; }
    [Default("1001")] public partial string Icon { get; set; }
    public partial short TownContents { get; set; }
    public partial short LobbyType { get; set; }
    public partial int LobbyNum { get; set; }
    public partial sbyte FreeSetValue { get; set; }
    public partial sbyte ContentsAlarm { get; set; }
    public partial sbyte ContentsShortcuts { get; set; }
    /// <summary>
    /// The declared default is true, so a content is closed by an explicit false and not by a value
    /// left out.
    /// </summary>
    [Default(true)] public partial bool OpenFlag { get; set; }

    /// <summary>
    /// The three casts check nothing: a number without a name passes through as that number.
    /// </summary>
    public NeedType eNeedType => (NeedType)NeedType;
    public TownContents eTownContents => (TownContents)TownContents;
    public LobbyType eLobbyType => (LobbyType)LobbyType;
}
