/*
 * Turns touches on cards, members and places into changes of the party, as a small state machine.
 * Mode says what was touched first, and PartySelectId and InvenSelectId hold the ids; with Mode at
 * None both are 0. A second touch either completes a swap, an exchange or a placing, or drops the
 * choice through ModeClear. The handlers here only decide which change is meant, while the placing
 * methods check it and carry it out.
 */
using Qel.Shared;
using QelNotify.Lobby;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using Hero = Qel.Objects.Hero;
using Spirit = Qel.Objects.Spirit;

/// <remarks>A change takes two touches: a card or a place is chosen, and the next touch says what becomes of it.</remarks>
public partial class uBattleEntry_Formation
{
    /// <summary>What was chosen first: a member, somebody of the list, or a place to fill.</summary>
    public enum eMode { None, PartySelectMode, InvenSelectMode, PartyFormationSelectMode }

    private const int StandsThereText = 11517, HeroAndSpiritText = 11518;

    /// <summary>
    /// The line to fill, which counts only while Mode is PartyFormationSelectMode.
    /// </summary>
    private BattleArrayLine selectFormation_ = BattleArrayLine.Front;

    public eMode Mode { get; private set; }
    public long PartySelectId { get; private set; }
    public long InvenSelectId { get; private set; }

    public void ModeClear()
    {
        // The choice goes before the broadcast, because the grid redraws on that message and reads
        // PartySelectId to mark the chosen member. OnModeClear then clears once more, which
        // changes nothing.
        ClearChoice();
        SetLinePassiveInfo();
        BattleFormationModeClear.TempInstance.BroadCast();
    }

    private void ClearChoice() => (Mode, PartySelectId, InvenSelectId) = (eMode.None, 0, 0);

    private void OnModeClear(BattleFormationModeClear message) => ClearChoice();

    protected virtual void OnBattleEntry(BattleEntry message)
    {
        SetLinePassiveInfo();
        long id = message.CasterID;
        switch (message.Notify)
        {
            case BattleEntry.eNotify.SelectPartySet:
                presetIndex_ = message.PartyIndex;
                // The new index is already in place, so whatever redraws on the clearing finds the
                // newly selected party.
                if (Mode != eMode.None) ModeClear();
                break;
            case BattleEntry.eNotify.SelectHeroSlot: OnSelectHeroSlot(id); break;
            case BattleEntry.eNotify.SelectSpiritSlot: OnSelectSpiritSlot(id); break;
            case BattleEntry.eNotify.SelectPartyHeroSlot: OnSelectPartyHeroCheck(id); break;
            case BattleEntry.eNotify.SelectPartySpiritSlot: OnSelectPartySpiritCheck(id); break;
            case BattleEntry.eNotify.SelectInvenHeroSlot: OnSelectInvenHeroCheck(id); break;
            case BattleEntry.eNotify.SelectInvenSpiritSlot: OnSelectInvenSpiritCheck(id); break;
        }
    }

    public void OnSelectPartyHeroCheck(long id)
    {
        // A second touch on the same member, or an id without a hero, drops the choice. In
        // InvenSelectMode a member is exchanged only for a hero; with a spirit chosen in the list
        // nothing happens.
        if (HeroOf(id) is not { } hero || id == PartySelectId) ModeClear();
        else if (Mode == eMode.PartySelectMode) Swap(hero);
        else if (Mode != eMode.InvenSelectMode) ChooseMember(id);
        else if (HeroOf(InvenSelectId) is not null)
        {
            // Mode stays InvenSelectMode, by which KeepFirstChoice knows that it is this id that
            // has to go if the exchange fails.
            PartySelectId = id;
            OnChangeHeroSlot();
        }
    }

    public void OnSelectPartySpiritCheck(long id)
    {
        // While a place waits to be filled the spirit's touch is ignored, whereas a hero's touch
        // gives up the place and chooses him.
        if (Mode == eMode.PartyFormationSelectMode) return;
        if (SpiritOf(id) is null || id == PartySelectId) ModeClear();
        else if (HeroOf(PartySelectId) is not null) Dialog.Note(HeroAndSpiritText);
        else if (Mode != eMode.InvenSelectMode) ChooseMember(id);
        else if (SpiritOf(InvenSelectId) is not null)
        {
            PartySelectId = id;
            OnChangeSpiritSlot();
        }
    }

    public void OnSelectInvenHeroCheck(long id) => OnInvenCard(id, HeroOf(id) is not null, OnChangeHeroSlot);

    public void OnSelectInvenSpiritCheck(long id) => OnInvenCard(id, SpiritOf(id) is not null, OnChangeSpiritSlot);

    private void OnInvenCard(long id, bool isOwned, Action exchange)
    {
        // With a member chosen this is the second touch, and the exchange reads both ids.
        // Otherwise the card becomes the first choice, or is dropped when touched again.
        if (Mode == eMode.PartySelectMode)
        {
            if (!isOwned) return;
            InvenSelectId = id;
            exchange();
        }
        else if (!isOwned || id == InvenSelectId) ModeClear();
        else
        {
            (Mode, InvenSelectId) = (eMode.InvenSelectMode, id);
            LightPlaces(id);
        }
    }

    private void ChooseMember(long id)
    {
        (Mode, PartySelectId) = (eMode.PartySelectMode, id);
        var chosen = BattleFormationLinePartySlot.TempInstance;
        (chosen.isSpirit, chosen.battleformation) = (HeroOf(id) is null, LineOf(id));
        // This message makes the grid redraw and put out its lights, so it has to precede
        // LightPlaces. A spirit gets no lights, having no other place to go to.
        chosen.BroadCast();
        if (HeroOf(id) is not null) LightPlaces(id);
    }

    /// <summary>Shows where a hero or a spirit may stand.</summary>
    private void LightPlaces(long id)
    {
        var light = BattleFormationLineInvenSlot.TempInstance;
        // Read from Mode, so callers set the mode before they light the places.
        light.isSelectInvenHero = Mode == eMode.InvenSelectMode;
        if (HeroOf(id) is { } hero) light.battleformationList.AddRange(Qel.Helpers.HeroHelper.GetFormationList(hero.BattleType));
        else light.isSpirit = true;
        light.BroadCast();
    }

    /// <summary>After an exchange that came to nothing, what was chosen first stays chosen.</summary>
    private void KeepFirstChoice()
    {
        if (Mode == eMode.PartySelectMode) InvenSelectId = 0;
        else if (Mode == eMode.InvenSelectMode)
        {
            PartySelectId = 0;
            // The lights are sent again, since the grid redraws and marks the places on this
            // message.
            LightPlaces(InvenSelectId);
        }
    }

    private void OnClickBattleFormatioLine(ClickBattleFormationLine message)
    {
        var line = message.battleArrayLine;
        // A hero from the list joins as a newcomer and passes all checks; a chosen member only
        // moves, and a touch on his own line is just answered with a note.
        if (Mode == eMode.InvenSelectMode) Bring(InvenSelectId, message.isSpirit, line);
        else if (Mode != eMode.PartySelectMode || message.isSpirit) return;
        else if (LineOf(PartySelectId) == line) Dialog.Note(StandsThereText);
        else OnBatchHeroSlot(PartySelectId, line, isPartyHero: true);
    }

    private void OnClickSelectLineMode(BattleFormationSelectLineMode message)
    {
        // The ids need no clearing, as the grid sends this only in None or
        // PartyFormationSelectMode, where both are 0.
        SetLinePassiveInfo();
        (Mode, selectFormation_) = (message.isClear ? eMode.None : eMode.PartyFormationSelectMode, message.battleArrayLine);
    }

    private void OnClickInvenSlot(ClickBattleFormationInvenSlot message)
    {
        // A refused card leaves the mode as it is, so another can be tried for the same line.
        if (Mode == eMode.PartyFormationSelectMode) Bring(message.id, message.isSpirit, selectFormation_);
    }

    private void Bring(long id, bool isSpirit, BattleArrayLine line)
    {
        if (isSpirit) OnSelectSpiritSlot(id);
        else OnBatchHeroSlot(id, line, isPartyHero: false);
    }

    /// <summary>
    /// A hero's index in the party list decides his line. Without a party, or for somebody who is
    /// not in it, the index is -1.
    /// </summary>
    private BattleArrayLine LineOf(long memberId) => PartyRules.LineOf(Edited?.HeroPartyList().IndexOf(memberId) ?? -1);
    private static Hero? HeroOf(long id) => Qel.Logics.Hero.instance.GetHero(id);
    private static Spirit? SpiritOf(long id) => Qel.Logics.Spirit.instance.GetSpirit(id);
}
