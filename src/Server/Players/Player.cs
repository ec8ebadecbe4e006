using Qel.Shared;

namespace Server.Players;

/// <summary>Everything the server knows of one player, saved as a whole.</summary>
public sealed class Player
{
    public long Id { get; set; }

    /// <summary>Hashes of what the player may log in with; the secrets themselves are never stored.</summary>
    public string LoginHash { get; set; } = "";
    public string TokenHash { get; set; } = "";

    /// <summary>The id typed by players without a publisher account.</summary>
    public string AccountId { get; set; } = "";

    /// <summary>Numbers for heroes, spirits and equipment.</summary>
    public long LastSerial { get; set; }

    public User User { get; set; } = new();
    public List<Hero> Heroes { get; set; } = [];
    public List<Spirit> Spirits { get; set; } = [];
    public List<HeroParty> Parties { get; set; } = [];
    public List<PartyContentsIndex> ContentsParties { get; set; } = [];
    public List<Item> Items { get; set; } = [];
    public List<EquipItem> Equipment { get; set; } = [];
    public List<TutorialStep> Tutorials { get; set; } = [];
    public List<DungeonRecord> Dungeons { get; set; } = [];
    public List<Buff> Buffs { get; set; } = [];
    public List<NameChangeInfo> Names { get; set; } = [];
    public AttendanceData Attendance { get; set; } = new();
    public int OptionsVersion { get; set; }
    public string Options { get; set; } = "";

    public UserProfile Profile => User.Profile ??= new UserProfile();

    public Hero? Hero(long id) => Heroes.Find(h => h.HeroId == id);

    public long NextSerial() => ++LastSerial;

    /// <summary>Set by whoever changes something; the player is saved before the answer goes out.</summary>
    internal bool Changed { get; set; }
}
