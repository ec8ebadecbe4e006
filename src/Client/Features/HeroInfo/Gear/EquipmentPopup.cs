using Host;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using ItemLogic = Qel.Logics.Item;
using Piece = Qel.Objects.EquipItem;
using UIEffect = GlintManager.eEffectTag;

/// <summary>One piece of equipment and what can be done with it, in the bag or worn.</summary>
public abstract class EquipmentPopup : QelUIScenelet
{
    private const int MaterialUpgradeText = 1300421, MaterialReforgeText = 1300422;

    [Ui] protected SceneObject window_;
    [Ui] protected uItemCard iconSlot_;
    [Ui] protected QelText itemTypeName, baseStatDiff_;
    [Ui] protected uHeroDetails_Equipment_Properties itemProperties_;
    [Ui] protected Button toggleLock_, buttonUpgrade_, buttonTranscend_, buttonRefine_;
    [Ui] protected ToggleBG btnUpgradeToggleBg_, btnTranscendToggleBg_, btnReforgeToggleBg_, btnCombineToggleBg_;
    [Ui] protected QelText textNameMain, baseStatType_, baseStatValue_;
    [Ui] protected uHeroDetails_Equipment_EquipPossible equipPossibleInfo_;
    [Ui] protected uHeroDetails_Equipment_SkillInfo itemSkillInfo_;
    [Ui] protected SceneObject locked_;

    protected long heroId_;
    private ZORGlint? lockEffect_;

    /// <summary>None while it is hidden.</summary>
    public long Serial { get; private set; } = NoPiece;

    public bool IsShow => Serial != NoPiece;
    public ItemSubType ItemSubType => Shown?.EquipSlotType ?? ItemSubType.None;

    /// <summary>0 for a piece in the bag.</summary>
    protected abstract long Wearer { get; }

    protected Piece? Shown => IsShow ? ItemHelper.FindEquipItem(Wearer, Serial) : null;

    protected Box Sheet(params ReadOnlySpan<Box?> last) => Column(
        Row(
            Widget(out iconSlot_).Size(84),
            Column(Value(out textNameMain).Tint(Theme.Gold), Note(out itemTypeName), Widget(out equipPossibleInfo_)).Flush().Grow(),
            uHeroInfos_HeroInfos.Switch("lock", OnClick_Lock, out toggleLock_, out locked_),
            IconButton("close", OnClick_Close)
        ),
        Row(Label(out baseStatType_).Grow(), Value(out baseStatDiff_), Heading(out baseStatValue_)).On("inset").Padded().Height(46),
        Scroll(Widget(out itemProperties_), Widget(out itemSkillInfo_)),
        Row(Button(OnClick_Upgrade, "HeroInfo.upgrade").Grow().As(out buttonUpgrade_).Dimmable(out btnUpgradeToggleBg_),
            Button(OnClick_Transcend, "HeroInfo.transcend").Grow().As(out buttonTranscend_).Dimmable(out btnTranscendToggleBg_),
            Button(OnClick_Refine, "HeroInfo.reforge").Grow().As(out buttonRefine_).Dimmable(out btnReforgeToggleBg_),
            Button(OnClick_Combine, "HeroInfo.combine").Grow().Dimmable(out btnCombineToggleBg_)).Tight(),
        Row(last).Tight()).Tight().As(out window_);

    protected override void OnEnabled()
    {
        Listen<ItemEvent>(OnItemEvent);
        Listen<EquipReforceResultDirection>(message => Refresh());
    }

    protected override void OnDisabled() => ListenNoMore();

    public void Init(long heroId, long serial)
    {
        (heroId_, Serial) = (heroId, serial);
        window_.SetActive(true);
        Refresh();
    }

    public virtual void Hide()
    {
        Serial = NoPiece;
        window_.SetActive(false);
    }

    public void Refresh()
    {
        if (Shown is not { } piece) return;
        uItemCardFunc.InitEquipItem(iconSlot_, piece);
        textNameMain.SetLevelString(piece.ItemTable!.ItemName);
        itemTypeName.text = ItemHelper.GetEquipTextOfItemSubType(piece.EquipSlotType);
        baseStatType_.text = Utill.GetOptionString(piece.GetBaseStatusType(), piece.AttackType);
        baseStatValue_.text = Number(piece.GetBaseStatusValue());
        equipPossibleInfo_.Init(piece);
        itemProperties_.Show(piece);
        itemSkillInfo_.Show(piece, heroId_);
        bool transcends = piece.IsValidTranscend() && piece.IsMaxUpgrade();
        buttonUpgrade_.SceneObject.SetActive(!transcends);
        buttonTranscend_.SceneObject.SetActive(transcends);
        btnTranscendToggleBg_.OnToggle(piece.IsValidTranscend() && !piece.IsMaxTranscend());
        toggleLock_.SceneObject.SetActive(!piece.Seal);
        locked_.SetActive(piece.Lock);
        Show(piece);
    }

    protected abstract void Show(Piece piece);

    public abstract void OnClick_Close();
    public abstract void OnClick_Combine();

    /// <summary>Does what can't be done with a sealed piece.</summary>
    protected virtual void Unsealed(Action then) => then();

    public void OnClick_Upgrade() => Grow(MaterialUpgradeText, EquipmentWindows.OpenLevelUp);
    public void OnClick_Transcend() => EquipmentWindows.OpenTranscend(Wearer, Serial);
    public void OnClick_Refine() => Grow(MaterialReforgeText, EquipmentWindows.OpenReforge);

    private void Grow(int materialText, Action<long, long> open)
    {
        if (ItemHelper.IsEquipMaterialItem(Shown?.ItemTable)) Toast(materialText);
        else Unsealed(() => open(Wearer, Serial));
    }

    public void OnClick_Lock()
    {
        if (Shown is not { } piece) return;
        if (!piece.Lock) PlayAt(toggleLock_.Transform, UIEffect.HeroInfo_Lock, ref lockEffect_);
        ItemLogic.instance.RequestLockEquipItem(Wearer, Serial, !piece.Lock, null);
    }

    private void OnItemEvent(ItemEvent message)
    {
        if (!IsShow || message.ItemEventType < ItemEventType.AddEquipItem || message.EquipItem != Serial) return;
        if (message.ItemEventType == ItemEventType.LockEquipItem) ToastLock(message.IsLock);
        if (Shown is null) OnClick_Close();
        else Refresh();
    }
}

public class uHeroDetails_EquipmentPopupMounted : EquipmentPopup, ILook
{
    private const int TakeOffFirstText = 60110011;

    private SceneObject? covered;

    protected override long Wearer => heroId_;

    Box ILook.Look() => Sheet(Button(OnClick_UnMount, "HeroInfo.unequip").Danger().Grow()).On("window").Padded().Hidden();

    protected override void Show(Piece piece)
    {
        window_.GetComponent<Image>()!.RaycastTarget = true;
        itemProperties_.SetSameOption(false, true);
        itemTypeName.text += $" [{Texts.Worn.zorSystemString()}]";
        btnCombineToggleBg_.OnToggle(false);
        CoverHero();
    }

    public override void Hide()
    {
        base.Hide();
        UncoverHero();
    }

    protected override void OnDisabled()
    {
        UncoverHero();
        base.OnDisabled();
    }

    /// <summary>Hides the hero while the sheet lies before him: only his boots would look out below it.</summary>
    private void CoverHero()
    {
        if (covered != null || SHeroInfoView.Current is not { } stage) return;
        covered = stage.HeroModelPos.SceneObject;
        covered.SetActive(false);
    }

    private void UncoverHero()
    {
        if (covered != null) covered.SetActive(true);
        covered = null;
    }

    public override void OnClick_Combine() => Toast(TakeOffFirstText);

    public void OnClick_UnMount() => ItemLogic.instance.RequestUnequipItem(heroId_, ItemSubType, true, null);

    public override void OnClick_Close()
    {
        Hide();
        HeroDetails_Equipment_MountedClose.TempInstance.BroadCast();
    }
}
