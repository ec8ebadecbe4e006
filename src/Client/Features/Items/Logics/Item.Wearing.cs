/*
 * Moves equipment between the bag and a hero, and decides whether a hero may wear a piece.
 * Requests first check that the piece is where it should be, then start a protocol coroutine;
 * OnEquipItem and OnUnequipItem apply the answers. Both make their change inside ChangeGear, which
 * compares battle power before and after. The wear checks send nothing: GetLimitType returns the
 * first reason that applies, and GetWearRefusal turns it into text.
 */
using Qel.Events.Hero;
using Qel.Shared;
using QelNotify.Lobby;
using LimitType = Qel.Objects.Item.LimitType;
using Piece = Qel.Objects.EquipItem;

namespace Qel.Logics;

/// <summary>Putting equipment on and off, locking it and breaking its seal. A request about a piece that isn't there sends nothing and
/// never calls back.</summary>
public partial class Item
{
    private const int ReforgeStoneText = 9421, KeepsakeText = 60110001;

    public void RequestLockEquipItem(long heroId, long serial, bool isLock, Action? callback)
    {
        // The hero's own gear is searched first, then the bag, so an unknown hero id still finds
        // an unworn piece.
        if ((Hero.instance.GetHero(heroId)?.GetEquipItem(serial) ?? GetEquipItem(serial)) is { } piece)
            ClientCoroutine.Start(ProtocolLobby.RequestLockEquipItem, piece, isLock, callback);
    }

    public void RequestMaterialEquipUnLock(long serial, Action? callback)
    {
        if (GetEquipItem(serial) is not null) ClientCoroutine.Start(ProtocolLobby.RequestMaterialEquipUnLock, serial, callback);
    }

    public void RequestEquipItemUnSeal(long serial, Action? callback)
    {
        if (GetEquipItem(serial) is not null) ClientCoroutine.Start(ProtocolLobby.RequestEquipItemUnSeal, serial, callback);
    }

    /// <param name="sendEvent">The change of battle power is shown.</param>
    public void RequestEquipItem(long heroId, long serial, bool sendEvent, Action? callback)
    {
        // The piece must lie in the bag; one that a hero is wearing isn't found here, and no
        // request is sent.
        if (Hero.instance.GetHero(heroId) is not null && GetEquipItem(serial) is { } piece)
            ClientCoroutine.Start(
                ProtocolLobby.RequestEquipItem,
                new RequestEquipInfo
                {
                    heroId_ = heroId,
                    equip_ = piece,
                    sendEvent_ = sendEvent,
                    callback_ = callback,
                }
            );
    }

    public void RequestUnequipItem(long heroId, ItemSubType equipSlotType, bool sendEvent, Action? callback)
    {
        // The piece is taken from the hero's slot, so an empty slot sends nothing.
        if (Hero.instance.GetHero(heroId)?.GetEquipItem(equipSlotType) is { } piece)
            ClientCoroutine.Start(
                ProtocolLobby.RequestUnequipItem,
                new RequestEquipInfo
                {
                    heroId_ = heroId,
                    equip_ = piece,
                    sendEvent_ = sendEvent,
                    callback_ = callback,
                }
            );
    }

    public void OnUnSealEquipItem(long serial) => GetEquipItem(serial)?.OnUnSeal();

    public void OnEquipItem(EquipItemEquipResp resp, bool sendEvent)
    {
        // Without the hero or the equipped record nothing changes, not even the bag.
        if (Hero.instance.GetHero(resp.HeroId) is not { } hero || resp.Equipped is not { } equipped) return;
        var slot = (ItemSubType)resp.EquipType;
        ChangeGear(hero, sendEvent, () =>
        {
            // The piece taken off goes back to the bag without an auto-lock or a new mark; it is
            // null if the slot was empty, and then AddEquipItem does nothing. The new piece leaves
            // the bag before the hero gets it, from the server's record and not from the pooled
            // object. The event comes last, when both sides are up to date.
            AddEquipItem(resp.Unequipped, false, false);
            RemoveEquipItem(equipped.Serial);
            hero.EquipItem(slot, equipped);
            HeroEvent.OnEquipItem(hero.HeroId, slot);
        });
        // Broadcast after the change whatever sendEvent says, as that only governs the battle
        // power.
        HeroItemEquip.TempInstance.subType = slot;
        HeroItemEquip.TempInstance.BroadCast();
    }

    public void OnUnequipItem(EquipItemUnequipResp resp, bool sendEvent)
    {
        if (Hero.instance.GetHero(resp.HeroId) is not { } hero) return;
        ChangeGear(hero, sendEvent, () =>
        {
            AddEquipItem(resp.EquipItem, false, false);
            hero.UnequipItem((ItemSubType)resp.EquipType);
            HeroEvent.OnUnequipItem(hero.HeroId, (ItemSubType)resp.EquipType);
        });
    }

    /// <summary>
    /// A missing piece, table row or hero counts as not wearable.
    /// </summary>
    public bool IsEnableEquip_BattleType(Piece? piece, Objects.Hero? hero) =>
        piece?.EquipItemTable is { } row && hero is not null && WearRules.FitsClass(row, hero.UnitTable);

    /// <summary>
    /// GetLimitType asks this after the class check, so a failure here is reported as Keepsake.
    /// Stars are compared last: a hero with Evolve 4 and a piece with 5 gives Stars only if all
    /// checks before it pass.
    /// </summary>
    public bool IsEnableEquip_Type(Piece? piece, Objects.Hero? hero) =>
        piece?.EquipItemTable is { } row && hero is not null && WearRules.Fits(row, hero.UnitTable);

    /// <summary>What keeps the hero from wearing the piece.</summary>
    public LimitType GetLimitType(Piece piece, Objects.Hero hero) =>
        ItemRules.IsExperiencePiece(piece.EquipSlotType) ? LimitType.ExpItem
        : ItemRules.IsReforgeStone(piece.EquipSlotType) ? LimitType.ReforgeItem
        : !IsEnableEquip_BattleType(piece, hero) ? LimitType.Type
        : !IsEnableEquip_Type(piece, hero) ? LimitType.Keepsake
        : hero.Evolve < piece.Evolve ? LimitType.Stars : LimitType.None;

    /// <summary>Why a hero may not wear a piece, in words; null where he may.</summary>
    public string? GetWearRefusal(Piece piece, Objects.Hero hero) => GetLimitType(piece, hero) switch
    {
        LimitType.ExpItem => Texts.OnlyForUpgrades.zorSystemString(),
        LimitType.ReforgeItem => ReforgeStoneText.zorSystemString(),
        LimitType.Stars => Texts.TooFewStarsToWear.zorSystemString(),
        LimitType.Type => Texts.OtherClass.zorSystemString(),
        LimitType.Keepsake => KeepsakeText.With(UnitTable.GetData(piece.EquipItemTable!.Only).Name.zorLevelString()),
        _ => null,
    };

    private static void ChangeGear(Objects.Hero hero, bool showPower, Action change)
    {
        // Must be read before change runs, or both values would be the same. The change is made
        // even when the power isn't shown.
        int before = (int)hero.GetBattlePoint();
        change();
        if (showPower) BattlePowerChanged.Tell(before, (int)hero.GetBattlePoint());
    }
}
