using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The card of a piece that can be used up. It tells of a touch, and shows what the screen has made of that.</summary>
[Template("uis/kor/common/equipitem_materialslot")]
public class uEquipment_MaterialEquipSlot : QelScenelet, ILook, IFillsLines
{
    [Ui] private uItemCard itemSlot;
    [Ui] private SceneObject plus_, lock_;
    private ZORGlint? glintMaterial_;
    private bool isInList;

    private const float LockSize = 46, Shade = 0.5f;

    public long EquipSerial { get; private set; }

    Box ILook.Look() =>
        Widget(out itemSlot)
            .Size(112)
            .Over(Picture("plus", 34).As(out plus_).Hidden())
            .Over(Place(Picture("lock", LockSize).At(Alignment.MiddleCenter, 0, 8, LockSize, LockSize)).As(out lock_).Hidden());

    public static uEquipment_MaterialEquipSlot? Create(Transform parent) => UIManager.CreateUIObject<uEquipment_MaterialEquipSlot>(parent);

    /// <param name="useEffect">Whether a chosen piece is ticked.</param>
    /// <param name="useLock">Whether a locked piece is greyed.</param>
    public bool Init(long equipSerial, bool useEffect, bool useLock)
    {
        EquipSerial = 0;
        if (Qel.Logics.Item.instance.GetEquipItem(equipSerial) is not { } piece) return false;
        (EquipSerial, isInList, itemSlot.onClick_) = (equipSerial, useEffect, OnClick);
        uItemCardFunc.InitEquipItem(itemSlot, piece);
        // In a list it is what matters most about the piece.
        itemSlot.SetLock(piece.Lock && !isInList);
        lock_.SetActive(piece.Lock && isInList);
        itemSlot.SoftenCover(Shade);
        itemSlot.SetEnable(!(useLock && piece.Lock));
        SetChosen(Qel.Logics.Item.instance.IsExistMaterialHeroList(equipSerial));
        return true;
    }

    /// <summary>As the card in a place for chosen pieces: without one, an empty frame that waits for it.</summary>
    public void ShowChosen(long serial)
    {
        SceneObject.SetActive(true);
        bool isChosen = Init(serial, false, false);
        plus_.SetActive(!isChosen);
        if (!isChosen) SetEmptyEquipSlot(0, 0);
    }

    /// <summary>A piece that is still to be made.</summary>
    public bool ResultInit(int equipItemIndex, int tier, int transcend, int upgrade, int evolve)
    {
        if (Qel.Objects.EquipItem.GetDummyEquipItem(equipItemIndex, evolve) is not { } piece) return false;
        piece.Seal = false;
        PieceTexts.ShowAtStep(itemSlot, piece, transcend);
        itemSlot.SetEquipUpgrade(upgrade);
        itemSlot.SetPieceWorth(tier, evolve);
        itemSlot.SetStars(evolve);
        itemSlot.SetTranscendStars(transcend);
        return true;
    }

    /// <param name="tier">Of what it waits for; 0 for any.</param>
    public void SetEmptyEquipSlot(int tier, int star)
    {
        lock_.SetActive(false);
        itemSlot.SetEquipReset();
        itemSlot.SetNonePortrait();
        itemSlot.SetBattleTypeObject(false);
        itemSlot.SetOptionTypeObject(false);
        itemSlot.SetEmpty();
        if (tier > 0) itemSlot.SetTier(tier, false);
        itemSlot.SetStars(star);
        itemSlot.SetSeal(false);
        itemSlot.SetLevelTextObject(false);
    }

    /// <summary>Shows a piece of which only the shape is known yet, and what it will be worth.</summary>
    public void ShowPieceShape(ItemTable kind, int tier, int stars)
    {
        SetEmptyEquipSlot(tier, stars);
        itemSlot.SetPieceWorth(tier, stars);
        itemSlot.ShowPieceShape(kind);
    }

    public void ShowFrame(bool isOn) => itemSlot.ShowFrame(isOn);

    public void SetUsable(bool usable) => itemSlot.SetEnable(usable);

    public void SetMaterialEffect() => itemSlot.SetEffect(Qel.Scene.SceneManager.instance is { current: eScene.battle }
        ? GlintManager.eEffectTag.BattleResultRewardSelectBattle : GlintManager.eEffectTag.BattleResultRewardSelect, ref glintMaterial_);

    public void OnClick()
    {
        if (Qel.Logics.Item.instance.GetEquipItem(EquipSerial) is not null) EquipmentNotify.OnSelectMaterialSlot(EquipSerial, true);
    }

    protected override void OnEnabled() => Listen<EquipmentNotify>(OnEquipmentNotify);

    protected override void OnDisabled()
    {
        ListenNoMore();
        GlintManager.ClearGlint(ref glintMaterial_);
    }

    private void OnEquipmentNotify(EquipmentNotify message)
    {
        if (message.Notify == EquipmentNotify.eNotify.UnregistMaterialAll) SetChosen(false);
        else if (message.Serial != EquipSerial) return;
        else if (message.Notify == EquipmentNotify.eNotify.UnregistMaterialSlot) SetChosen(false);
        else if (message.Notify == EquipmentNotify.eNotify.RegistMaterialSlot) Init(EquipSerial, isInList, true);
    }

    private void SetChosen(bool chosen)
    {
        itemSlot.SetCheck(chosen && isInList);
        itemSlot.SetSelectEffect(chosen && isInList);
        if (!chosen) GlintManager.ClearGlint(ref glintMaterial_);
    }
}
