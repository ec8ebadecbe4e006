/*
 * Announces what the player does while setting up a battle: choosing a party, moving heroes and
 * spirits in and out of it, readiness, and the difficulty of a dungeon. In BattleEntry the public
 * senders go through a few private helpers that store the caster, then the kind, then broadcast,
 * and for some kinds ask for a sound. The other classes are filled and broadcast directly or by
 * one static sender. The values live in the message object itself, so they must be written before
 * BroadCast.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

/// <summary>What the player does while preparing a battle. The ids keep their last values.</summary>
public class BattleEntry : Messenger<BattleEntry>
{
    public enum eNotify
    {
        None,
        SelectPartySet,
        SelectHeroSlot,
        SelectSpiritSlot,
        AddPartyHeroSlot,
        AddPartySpiritSlot,
        RemovePartyHeroSlot,
        RemovePartySpiritSlot,
        ChangedPartyMember,
        SelectPartyHeroSlot,
        SelectInvenHeroSlot,
        SelectPartySpiritSlot,
        SelectInvenSpiritSlot,
        PartyMemberReady,
        ChangeCharacteristic,
        WaitForMultiplayGameStart,
        Back,
    }

    public eNotify notify_;
    public int partyIndex_;
    public long casterID_;
    /// <summary>
    /// Of the senders here, only OnChangedPartyMember writes this, so a handler should read it for
    /// ChangedPartyMember alone; for other kinds it may hold an earlier target.
    /// </summary>
    public long targetID_;

    public eNotify Notify => notify_;
    public int PartyIndex => partyIndex_;
    public long CasterID => casterID_;
    public long TargetID => targetID_;

    public static void OnReadyParty(long userID) => Tell(eNotify.PartyMemberReady, userID);

    public static void OnSelectPartySet(int partyIndex)
    {
        // Clears the kind and the party index first; after the assignment below, a reset would put
        // the index back to 0.
        TempInstance.Reset();
        QelDebug.Log($"[[BattleEntry]] <color=green> PresetIndex:{partyIndex}</color>");
        TempInstance.partyIndex_ = partyIndex;
        Tell(eNotify.SelectPartySet);
    }

    public static void OnSelectHeroSlot(long heroId) => Tell(eNotify.SelectHeroSlot, heroId);
    public static void OnSelectSpiritSlot(long spiritId) => Tell(eNotify.SelectSpiritSlot, spiritId);

    public static void OnAddPartyHeroSlot(long id) => TellMove(eNotify.AddPartyHeroSlot, id);
    public static void OnAddPartySpiritSlot(long id) => TellMove(eNotify.AddPartySpiritSlot, id);
    public static void OnRemovePartyHeroSlot(long id) => TellMove(eNotify.RemovePartyHeroSlot, id);
    public static void OnRemovePartySpiritSlot(long id) => TellMove(eNotify.RemovePartySpiritSlot, id);

    public static void OnChangedPartyMember(long casterID, long targetID)
    {
        // Has to come before TellMove, which broadcasts. OnChangedPartyMember(11, 22) is thus sent
        // with casterID_ 11 and targetID_ 22.
        TempInstance.targetID_ = targetID;
        TellMove(eNotify.ChangedPartyMember, casterID);
    }

    public static void OnSelectPartyHeroSlot(long id) => TellChoice(eNotify.SelectPartyHeroSlot, id);
    public static void OnSelectInvenHeroSlot(long id) => TellChoice(eNotify.SelectInvenHeroSlot, id);
    public static void OnSelectPartySpiritSlot(long id) => TellChoice(eNotify.SelectPartySpiritSlot, id);
    public static void OnSelectInvenSpiritSlot(long id) => TellChoice(eNotify.SelectInvenSpiritSlot, id);

    public static void OnChangeCharacteristic() => Tell(eNotify.ChangeCharacteristic);
    public static void OnWaitForMultiplayGameStart() => Tell(eNotify.WaitForMultiplayGameStart);
    public static void OnBack() => Tell(eNotify.Back);

    /// <summary>
    /// Leaves the ids alone, so after OnBack a handler still sees the caster of the last message
    /// that had one.
    /// </summary>
    private static void Tell(eNotify notify)
    {
        TempInstance.notify_ = notify;
        TempInstance.BroadCast();
    }

    private static void Tell(eNotify notify, long casterID)
    {
        TempInstance.casterID_ = casterID;
        Tell(notify);
    }

    /// <summary>
    /// Follows the broadcast with the deploy sound from QelUISoundPlayer; used for changes to who
    /// is in the party.
    /// </summary>
    private static void TellMove(eNotify notify, long casterID)
    {
        Tell(notify, casterID);
        QelUISoundPlayer.PlaySound(eUISound.Hero_Deploy, false);
    }

    /// <summary>
    /// Keeps the order of TellMove, but takes the sound from the audio configuration; used for
    /// picking a slot in the party or the inventory.
    /// </summary>
    private static void TellChoice(eNotify notify, long casterID)
    {
        Tell(notify, casterID);
        DesignConfig.AudioConfig.Config.Hero_Deploy_.PlayUISound();
    }

    protected override void OnReset()
    {
        notify_ = eNotify.None;
        partyIndex_ = 0;
    }
}

public class RefreshBattleEntrySelector : Messenger<RefreshBattleEntrySelector>
{
    public long userId;

    protected override void OnReset() => userId = 0;
}

public class CancelContinuousBattleLobby : Messenger<CancelContinuousBattleLobby>;

public class DungeonDifficulty : Messenger<DungeonDifficulty>
{
    public DungeonType dungeonType_;
    public int difficulty_;

    public int Difficulty => difficulty_;
    public DungeonType DungeonType => dungeonType_;

    /// <summary>
    /// Sends the dungeon type along with the difficulty, which SelectDungeonDifficulty does not
    /// carry.
    /// </summary>
    public static void SetDifficulty(DungeonType dungeonType, int difficulty)
    {
        TempInstance.dungeonType_ = dungeonType;
        TempInstance.difficulty_ = difficulty;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => difficulty_ = 0;
}

public class SelectDungeonDifficulty : Messenger<SelectDungeonDifficulty>
{
    public int difficulty_;

    public int Difficulty => difficulty_;

    public static void SelectDifficulty(int difficulty)
    {
        TempInstance.difficulty_ = difficulty;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => difficulty_ = 0;
}
