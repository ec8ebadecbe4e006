using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using PartyLogic = Qel.Logics.Party;
using User = Qel.Logics.User;

/// <summary>The presets side by side, all of them in sight, and a button that buys one more.</summary>
public partial class uBattleEntry_PartySelector : PartyWidget, ILook
{
    private const int BuyText = 1362;

    [Ui] private List<uBattleEntry_PartySelectorSlot> presetSlots;
    [Ui] private ToggleGroup toggleGroup_;
    [Ui] private SceneObject addPresetButton_;
    [Ui] private QelText needLevel_;

    // The selector doesn't answer what it announces itself.
    private bool init;

    public DungeonType DungeonType => dungeonType_;
    public int PresetIndex => presetIndex_;

    private int Count => dungeonType_ == DungeonType.GuildWar && GuildWar.WarState == GuildWar.MemberPairing ? 1
        : HasOwnParties(dungeonType_) ? Qel.Objects.GroupParty.DeckCount : PartyLogic.instance.PartyCount;

    private static ExpansionTable? NextPrice =>
        User.instance.GetExpansionTable(ExpansionType.TeamSet, (short)PartyRules.PriceStep(PartyLogic.instance.PartyCount));

    Box ILook.Look()
    {
        var strip = Row(Several(out presetSlots, PartyRules.MaxPresets)).Tight().As(out toggleGroup_);
        foreach (var slot in presetSlots) slot.Toggle.Group = toggleGroup_;
        return Row(
                strip,
                Button(OnAddPartyPreset, out needLevel_).WithIcon("plus").Neutral().Width(136).Height(48).As(out addPresetButton_)
            )
            .Height(48);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<RefreshBattleEntrySelector>(OnRefreshSelector);
    }

    public void Init(DungeonType dungeonType)
    {
        QelDebug.Log($"[[uBattleEntry_PartySelector]] currentDungeonType: <color=aqua> {dungeonType}</color>");
        (dungeonType_, presetIndex_) = (dungeonType, FirstPreset(dungeonType));
        ReservePartyPresetSlot();
        RefreshSlots();
    }

    /// <summary>Offers a further preset by its name where one can be bought, with the level that is still missing.</summary>
    public void ReservePartyPresetSlot()
    {
        addPresetButton_.SetActive(Count < PartyRules.MaxPresets && !HasOwnParties(dungeonType_) && !IsRoom(dungeonType_));
        if (!addPresetButton_.ActiveSelf || NextPrice is not { } price) return;
        string level = User.instance.Level < price.Addslot ? "\n" + DuelTexts.Level(price.Addslot) : "";
        needLevel_.text = (Texts.FirstParty + Count).zorSystemString() + level;
    }

    /// <summary>Shows the presets and tells everybody which one is chosen.</summary>
    public void RefreshSlots()
    {
        foreach (var (index, slot) in presetSlots.Index())
        {
            slot.SceneObject.SetActive(index < Count);
            slot.Init(index);
        }
        OnSelectPartyPreset(presetIndex_);
        init = true;
        BattleEntry.OnSelectPartySet(presetIndex_);
        init = false;
    }

    public void OnSelectPartyPreset(int index)
    {
        if (index >= Count)
        {
            QelDebug.LogError($"index number over Preset slot count (index: {index}, preset count: {Count})");
            return;
        }
        foreach (var (at, slot) in presetSlots.Index().OrderBy(slot => slot.Index != index)) slot.Toggle.SetSilently(at == index);
        presetIndex_ = index;
        PartyLogic.instance.SetContentsPartyIndexChange(dungeonType_, index);
    }

    protected override void Redraw() => OnSelectPartyPreset(presetIndex_);

    protected override void OnBattleEntry(BattleEntry message)
    {
        if (init || message.Notify != BattleEntry.eNotify.SelectPartySet) return;
        int index = message.PartyIndex;
        if (IsRoom(dungeonType_))
        {
            if (Battle.instance.GetMyInfo() is { IsReady: true })
            {
                Dialog.Note(Texts.ReadyAlready);
                RefreshSlots();
                return;
            }
            Action<byte> tellRoom =
                dungeonType_ == DungeonType.Raid ? Raid.instance.ReqMemberChangeInfo : GuildRaid.instance.ReqMemberChangeInfo;
            PartyLogic.instance.RequestPartySave(index, dungeonType_, () => tellRoom((byte)index));
        }
        OnSelectPartyPreset(index);
    }

    private void OnRefreshSelector(RefreshBattleEntrySelector message)
    {
        if (message.userId == User.MyId) BattleEntry.OnSelectPartySet(presetIndex_);
    }

    public void OnAddPartyPreset()
    {
        int count = PartyLogic.instance.PartyCount;
        if (count >= PartyRules.MaxPresets || NextPrice is not { } price) return;
        if (User.instance.Level < price.Addslot)
        {
            Dialog.Note(string.Format(null, Texts.AccountLevelTooLow.zorSystemString(), price.Addslot));
            return;
        }
        var resource = ItemHelper.GetResourceType(price.ItemIndex);
        Dialog.AskPrice(BuyText, resource, price.ItemCount, () =>
        {
            if (!ItemHelper.CheckEnoughResource(price.ItemIndex, price.ItemCount))
                ContentHelper.NeedMoreResources(resource);
            else
                Qel.ClientCoroutine.Start(task =>
                    ProtocolLobby.RequestPartySetAdd(task, (short)(PartyRules.PriceStep(count) + 1), () => OnBought(count))
                );
        });
    }

    private void OnBought(int index)
    {
        PartyLogic.instance.AddPartySlot();
        PartyLogic.instance.RequestPartySave(index, dungeonType_, () =>
        {
            if (this == null || index >= Count) return;
            presetIndex_ = index;
            ReservePartyPresetSlot();
            RefreshSlots();
        });
    }
}

[Template("uis/kor/lobby/battle_presetslot")]
public partial class uBattleEntry_PartySelectorSlot : QelScenelet, ILook
{
    public const int FirstDeckText = Texts.FirstTeam;
    private static readonly Color chosen = Color.Hex("42210F");

    [Ui] private Toggle toggle_;
    private int index_;

    public Toggle Toggle => toggle_;

    /// <summary>The chosen one is golden on every ground.</summary>
    Box ILook.Look()
    {
        var tab = Box.Tab(out toggle_, "preset").OnChange(OnToggle).Grow().Height(48);
        ((Image)toggle_.Mark!).Sprite = "panel/tab-on-day";
        toggle_.Mark!.GetComponentInChildren<Text>(includeInactive: true)!.Color = chosen;
        return Row(tab);
    }

    public void Init(int index)
    {
        index_ = index;
        bool isDeck = Dungeon.instance.BattleDungeonType == DungeonType.GrandArena && index < Qel.Objects.GroupParty.DeckCount;
        foreach (var label in toggle_.GetComponentsInChildren<Text>(includeInactive: true))
            (label.Caption, label.MinSize) = (
                $"{Words.Numbered}{eZorStringType.System}.{(isDeck ? FirstDeckText : Texts.FirstParty) + index}",
                (float)Letters.Small
            );
    }

    public void OnToggle(bool isToggle)
    {
        if (!isToggle) return;
        BattleFormationModeClear.TempInstance.BroadCast();
        BattleEntry.OnSelectPartySet(index_);
    }
}
