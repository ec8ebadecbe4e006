using Host;
using QelNotify.Lobby;
using static Kit;

/// <summary>The card of a piece that can be used up. It tells of a touch, and shows what the screen has made of that.</summary>
[Template("uis/kor/common/equipitem_materialslot")]
public class uEquipment_MaterialEquipSlot : QelScenelet, ILook
{
    private const float PieceGrown = 1.2f, Star = 29, BesideTick = 19, AboveFrame = 7;

    private static readonly Color quiet = new(0.66f, 0.6f, 0.74f);

    [Ui] private uItemCard itemSlot;
    [Ui] private SceneObject plus_, stars_;
    [Ui] private Image star_;
    [Ui] private QelText starCount_;
    private ZORGlint? glintMaterial_;
    private bool isInList;

    public long EquipSerial { get; private set; }

    /// <summary>Many such cards lie side by side: the piece is large on a quiet ground, and a single star counts them all.</summary>
    Box ILook.Look()
    {
        var card = Widget(out itemSlot).Size(112);
        var pictures = itemSlot.SceneObject.GetComponentsInChildren<Image>(includeInactive: true);
        var piece = pictures.First(static picture => picture.SceneObject.Name == "imgPortrait_");
        piece.Transform.LocalScale = new(PieceGrown, PieceGrown, 1);
        pictures.First(static picture => picture.SceneObject.Name == "frameBg_").Color = quiet;

        var face = piece.Transform.Parent!.SceneObject;
        stars_ = new SceneObject("stars", face, ui: true);
        stars_.Put(face, Alignment.LowerRight, -BesideTick, AboveFrame, Star * 1.6f, Star);
        stars_.Transform.SiblingIndex = piece.Transform.SiblingIndex + 1;
        star_ = Looks.Icon(stars_, "star", "panel/star");
        star_.Put(stars_, Alignment.MiddleLeft, 0, 0, Star, Star);
        starCount_ = new SceneObject("count", stars_, ui: true).AddComponent<QelText>();
        Looks.Edge(Looks.Write(starCount_, TextRole.Label, Star - 2, Alignment.MiddleLeft));
        starCount_.Put(stars_, Alignment.MiddleLeft, Star, 0, Star, Star);
        return card.Over(Picture("plus", 34).As(out plus_).Hidden());
    }

    public static uEquipment_MaterialEquipSlot? Create(Transform parent) => UIManager.CreateUIObject<uEquipment_MaterialEquipSlot>(parent);

    /// <param name="useEffect">It is ticked while it is chosen.</param>
    /// <param name="useLock">It is greyed while it is locked.</param>
    public bool Init(long equipSerial, bool useEffect, bool useLock)
    {
        EquipSerial = 0;
        if (Qel.Logics.Item.instance.GetEquipItem(equipSerial) is not { } piece) return false;
        (EquipSerial, isInList, itemSlot.onClick_) = (equipSerial, useEffect, OnClick);
        uItemCardFunc.InitEquipItem(itemSlot, piece);
        ShowStars(piece.Evolve, piece.Transcend);
        itemSlot.SetLock(piece.Lock);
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
        itemSlot.SetTier(tier, false);
        ShowStars(evolve, transcend);
        return true;
    }

    public void SetEmptyEquipSlot(int tier, int star)
    {
        itemSlot.SetEquipReset();
        itemSlot.SetNonePortrait();
        itemSlot.SetBattleTypeObject(false);
        itemSlot.SetOptionTypeObject(false);
        itemSlot.SetTier(tier, false);
        ShowStars(star, 0);
        itemSlot.SetSeal(false);
        itemSlot.SetLevelTextObject(false);
        itemSlot.DisableFrameBg();
    }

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

    private void ShowStars(int evolve, int transcend)
    {
        itemSlot.SetBottomObject(false);
        stars_.SetActive(evolve > 0);
        star_.Sprite = transcend > 0 ? "icons/tier/violet_star" : "panel/star";
        starCount_.text = NumberTexts.Of(transcend > 0 ? transcend : evolve);
    }

    private void SetChosen(bool chosen)
    {
        itemSlot.SetCheck(chosen && isInList);
        itemSlot.SetSelectEffect(chosen && isInList);
        if (!chosen) GlintManager.ClearGlint(ref glintMaterial_);
    }
}
