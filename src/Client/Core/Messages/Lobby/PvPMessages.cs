/*
 * Carries the arena's hidden-hero, party and selection events, the choice of a player in
 * OccupyPvP, and a few plain PvP signals. ArenaEvent and OccupyPvP put several kinds on one
 * channel; their senders hand the kind to a private Tell, which sets it and broadcasts. Kinds
 * share fields, so a handler must check the kind before it reads a value.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class ArenaEvent : Messenger<ArenaEvent>
{
    public enum EventType { None, Refresh, ChargeHiddenHero, SetHiddenHero, RemoveHiddenHero, ChangePartyIndex, SelectIndex }

    public EventType eventType;
    public long HeroId;
    public long PrevHeroId;
    /// <summary>
    /// A party for ChangePartyIndex and the chosen index for SelectIndex; only eventType tells the
    /// two apart.
    /// </summary>
    public byte Index;

    public static void Refresh() => Tell(EventType.Refresh);

    /// <summary>
    /// The new hero goes into HeroId, the field that the other hero events use too:
    /// ChargeHiddenHero(5, 9) arrives with PrevHeroId 5 and HeroId 9.
    /// </summary>
    public static void ChargeHiddenHero(long from, long to)
    {
        TempInstance.HeroId = to;
        TempInstance.PrevHeroId = from;
        Tell(EventType.ChargeHiddenHero);
    }

    public static void SetHiddenHero(long heroId)
    {
        TempInstance.HeroId = heroId;
        Tell(EventType.SetHiddenHero);
    }

    public static void RemoveHiddenHero(long heroId)
    {
        TempInstance.HeroId = heroId;
        Tell(EventType.RemoveHiddenHero);
    }

    public static void ChangePartyIndex(byte partyIndex)
    {
        TempInstance.Index = partyIndex;
        Tell(EventType.ChangePartyIndex);
    }

    public static void SelectIndex(byte Index)
    {
        TempInstance.Index = Index;
        Tell(EventType.SelectIndex);
    }

    private static void Tell(EventType type)
    {
        TempInstance.eventType = type;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        eventType = EventType.None;
        HeroId = PrevHeroId = 0;
        Index = 0;
    }
}

public partial class OccupyPvP : Messenger<OccupyPvP>
{
    public enum eEventType { None, SelectPlayer, ShowHeroes, HideHeroes, HideAllHeroes }

    public eEventType eventType;
    /// <summary>
    /// -1 means no player, so that 0 can be sent as a slot.
    /// </summary>
    public int playerSlot = -1;

    public eEventType EventType => eventType;
    public int PlayerSlot => playerSlot;

    public static void OnSelectPlayer(int playerSlot) => Tell(eEventType.SelectPlayer, playerSlot);

    private static void Tell(eEventType type, int slot)
    {
        TempInstance.eventType = type;
        TempInstance.playerSlot = slot;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        eventType = eEventType.None;
        playerSlot = -1;
    }
}

public class OccupyPvPRenewalButtonUpdate : Messenger<OccupyPvPRenewalButtonUpdate>;
public class OccupyPvPRenewalMatching : Messenger<OccupyPvPRenewalMatching>;

public class CheatPvpInfoUpdate : Messenger<CheatPvpInfoUpdate>
{
    public TownContents type_;

    protected override void OnReset() => type_ = TownContents.None;
}
