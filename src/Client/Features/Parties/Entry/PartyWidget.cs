using Qel.Shared;
using QelNotify.Lobby;

/// <summary>Shows something of the preset that is chosen. Such widgets never call each other: each hears the choice on the bus.</summary>
public abstract class PartyWidget : QelUIScenelet
{
    private const int FrontText = 3735, MiddleText = 3737, BackText = 3736;

    public DungeonType dungeonType_;
    protected int presetIndex_;

    /// <summary>From left to right, as a party stands in battle.</summary>
    public static IReadOnlyList<BattleArrayLine> LinesAsShown { get; } = [.. PartyRules.Lines.Reverse()];

    protected Qel.Objects.Party? Party => Qel.Logics.Party.instance.GetParty(dungeonType_, presetIndex_);

    public static int LineText(BattleArrayLine line) => line switch
    {
        BattleArrayLine.Front => FrontText,
        BattleArrayLine.Middle => MiddleText,
        BattleArrayLine.Back => BackText,
        _ => 0,
    };

    /// <summary>Contents with parties of their own always begin with the first.</summary>
    protected static int FirstPreset(DungeonType content) => HasOwnParties(content) ? 0 : Qel.Logics.Party.instance.GetPartyIndex(content);

    protected static bool HasOwnParties(DungeonType content) =>
        content is DungeonType.GrandArena or DungeonType.WorldRaid or DungeonType.GuildWar;

    public static bool IsRoom(DungeonType content) => content is DungeonType.Raid or DungeonType.Guild_Raid;

    protected override void OnEnabled() => Listen<BattleEntry>(OnBattleEntry);

    protected override void OnDisabled() => ListenNoMore();

    protected virtual void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify != BattleEntry.eNotify.SelectPartySet) return;
        presetIndex_ = message.PartyIndex;
        Redraw();
    }

    protected abstract void Redraw();

    /// <summary>Somebody has joined the party or left it.</summary>
    protected static bool IsChange(BattleEntry message) =>
        message.Notify
            is BattleEntry.eNotify.AddPartyHeroSlot
                or BattleEntry.eNotify.AddPartySpiritSlot
                or BattleEntry.eNotify.RemovePartyHeroSlot
                or BattleEntry.eNotify.RemovePartySpiritSlot
                or BattleEntry.eNotify.ChangedPartyMember;

    protected Qel.Objects.Party? PartyOrError()
    {
        if (Party is { } party) return party;
        QelDebug.LogError($"<color=red>Party is null!</color> (DungeonType: {dungeonType_}, "
            + $"BattleDungeonType: {Qel.Logics.Dungeon.instance.BattleDungeonType}, PresetIndex_: {presetIndex_})");
        return null;
    }
}
