using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static GlintManager;

/// <summary>One card of a summon. Its back tells how good it is; turned, it shows the hero or the piece.</summary>
[Template("uis/kor/common/herorewards_cardslot", Frame.Bare, Width = CardWidth, Height = CardHeight)]
public partial class uHeroRewards_CardSlot : QelUIScenelet, IDesigned
{
    public const float CardWidth = 176, CardHeight = 236;
    private const float FadeTime = 0.15f, EmblemSize = 104;
    private const int AboveWindow = 6, RedTier = 6;

    public enum FlipState { NoneFlip, HalfFlip, FullFlip }

    [Set] private UIRect posTrans_ = null!, rotTrans_ = null!, cardRectTrans_ = null!, fx_pos_ = null!;
    [Set] private Image frontImage_ = null!, backImage_ = null!;
    [Set] private Button openButton_ = null!;
    [Set] private CanvasGroup canvasGroup_ = null!;
    [Set] private uCardDragEvent cardDragEvent_ = null!;

    private uItemCard itemSlot_ = null!;
    private ZORGlint? goodEffect_, openEffect_, lightningEffect_, rotateEffect_;
    private StepTask? fade;

    public Transform PosTrans => posTrans_;
    public uCardDragEvent CardDragEvent => cardDragEvent_;
    public GachaConfig.GachaDirecting DirectingData { get; private set; } = new();

    /// <summary>A hero's id or a piece's serial; 0 while the card isn't dealt.</summary>
    public long SlotId { get; private set; }

    public int Tier { get; private set; }
    public int Evolve { get; private set; }

    /// <summary>0 for a piece.</summary>
    public int UnitIndex { get; private set; }

    public bool IsShowContents { get; private set; }
    public bool IsGoodCard => DirectingData.IsGoldEffect;

    void IDesigned.Design()
    {
        canvasGroup_ = SceneObject.AddComponent<CanvasGroup>();
        posTrans_ = Node(nameof(posTrans_), SceneObject);
        rotTrans_ = Node(nameof(rotTrans_), posTrans_.SceneObject);
        backImage_ = Looks.Panel(Node(nameof(backImage_), rotTrans_.SceneObject).SceneObject, "cardback0");
        frontImage_ = Looks.Icon(backImage_.SceneObject, nameof(frontImage_), Theme.Icon("book"));
        frontImage_.Put(backImage_.SceneObject, Alignment.MiddleCenter, 0, 0, EmblemSize, EmblemSize);
        foreach (var corner in (Vector2[])[new(0.16f, 0.12f), new(0.84f, 0.12f), new(0.16f, 0.88f), new(0.84f, 0.88f)])
            Looks.Icon(backImage_.SceneObject, "star", Theme.Icon("star")).SceneObject.Put(backImage_.SceneObject, corner, 24, 24);
        (cardRectTrans_ = Node(nameof(cardRectTrans_), rotTrans_.SceneObject)).LocalAngles = new(0, 180, 0);
        fx_pos_ = Node(nameof(fx_pos_), posTrans_.SceneObject);
        openButton_ = Hit(nameof(openButton_)).AddComponent<Button>();
        cardDragEvent_ = Hit(nameof(cardDragEvent_)).AddComponent<uCardDragEvent>();

        static UIRect Node(string name, SceneObject parent) => new SceneObject(name, parent, ui: true).Fill(parent);

        SceneObject Hit(string name)
        {
            var area = Node(name, posTrans_.SceneObject).SceneObject;
            var image = area.AddComponent<Image>();
            (image.Color, image.RaycastTarget) = (Color.Clear, true);
            return area;
        }
    }

    protected override void OnEnabled()
    {
        SetAngle(GetAngle(IsFlip));
        ShowGoodCardEffect();
    }

    protected override void OnDisabled()
    {
        coFlip_ = null;
        ClearGlint(ref goodEffect_);
        ClearGlint(ref openEffect_);
        ClearGlint(ref lightningEffect_);
        ClearGlint(ref rotateEffect_);
    }

    public void Init(UnitReward reward, TreasureType kind)
    {
        var unit = UnitTable.GetData(reward.Unit);
        (Tier, Evolve, UnitIndex) = (unit.Tier, 0, unit.Index);
        Deal(reward.Id, ContentHelper.GetGachaDirecting(unit, kind), "book");
        uItemCardFunc.InitHero(itemSlot_, unitIndex: unit.Index, applyMaxStar: false);
        itemSlot_.SetHeroNameObject(true);
        itemSlot_.SetLevelTextObject(false);
        itemSlot_.SetName(unit.Name.zorLevelString());
        itemSlot_.SetNickName(UnitSkinTable.GetData(unit.Skin).Title.zorLevelString());
        itemSlot_.SetStars(reward.Evolve);
    }

    public void InitEquip(long serial)
    {
        var piece = Qel.Logics.Item.instance.GetEquipItem(serial)!;
        var item = ItemTable.GetData(piece.Id);
        (Tier, Evolve, UnitIndex) = (piece.ItemTier, piece.Evolve, 0);
        Deal(serial, ContentHelper.GetGachaDirecting(ItemRules.EquipRowOf(item)!), "chest");
        uItemCardFunc.InitEquipItem(itemSlot_, serial);
        itemSlot_.SetEquipName(item.ItemName.zorLevelString());
    }

    /// <summary>Takes the card out of the result.</summary>
    public void Hide()
    {
        (SlotId, DirectingData) = (0, ContentHelper.GetGachaDirectingDefault());
        SceneObject.SetActive(false);
    }

    public void SetInteractable(bool isActive)
    {
        openButton_.Interactable = isActive;
        cardDragEvent_.SetImageRaycast(isActive && !IsFaceUp);
    }

    public void ShowContents(bool isShow)
    {
        cardRectTrans_.SceneObject.SetActive(IsShowContents = isShow);
        backImage_.SceneObject.SetActive(!isShow);
    }

    public void SetShowSlot(bool isShow)
    {
        if (SlotId == 0 || !isShow && !SceneObject.ActiveSelf) return;
        SceneObject.SetActive(true);
        StopTask(fade);
        if (SceneObject.ActiveInHierarchy) fade = StartTask(Fade(canvasGroup_.Alpha, isShow));
    }

    private IEnumerator Fade(float from, bool isShow)
    {
        for (float time = 0; time <= FadeTime; time += QelTime.DeltaTime)
        {
            canvasGroup_.Alpha = float.Lerp(from, isShow ? 1 : 0, time / FadeTime);
            yield return null;
        }
        canvasGroup_.Alpha = isShow ? 1 : 0;
        SceneObject.SetActive(isShow);
    }

    private void Deal(long id, GachaConfig.GachaDirecting directing, string emblem)
    {
        (SlotId, DirectingData, IsFlip, IsPlayRotate, IsClicked) = (id, directing, FlipState.NoneFlip, false, false);
        (posTrans_.LocalPosition, posTrans_.LocalScale, originPosTransPosition_, canvasGroup_.Alpha) = (Vector3.Zero, Vector3.One, Vector3.Zero, 1);
        SceneObject.SetActive(true);
        ShowContents(true);
        if (itemSlot_ == null)
        {
            itemSlot_ = uItemCard.CreateUI(cardRectTrans_, uItemCard.Size.Gacha)!;
            openButton_.OnClick.Add(OnClick);
            cardDragEvent_.dragEvent_.Add(OnOpenCard);
        }
        ShowContents(false);
        Looks.Panel(backImage_.SceneObject, "cardback" + (int)directing.SpreadCardBackColor);
        frontImage_.Sprite = Theme.Icon(emblem);
        cardDragEvent_.Init(rotTrans_);
        cardDragEvent_.OnReset();
        SetInteractable(false);
    }

    private void ShowGoodCardEffect()
    {
        bool isRare = IsFaceUp && DirectingData.IsSelectEffect;
        var tag = !isRare ? eEffectTag.Herocardslotgood : UnitIndex > 0 && IsMythic ? eEffectTag.HeroCardslotMyth : eEffectTag.Herocardslotverygood;
        fx_pos_.Shine(ref goodEffect_, tag, SlotId != 0 && (isRare || IsGoodCard), AboveWindow);
    }

    private bool IsMythic => Tier == TableExtended.MythologyTier;

    private void ShowAncientSelectEffect() => fx_pos_.Shine(ref lightningEffect_,
        IsMythic ? eEffectTag.HeroCardslotopen_mythic : eEffectTag.HeroCardslotopen_lightning, DirectingData.IsSelectEffect, AboveWindow);

    private void ShowOpenEffect(bool isSound)
    {
        fx_pos_.Shine(ref openEffect_, !IsGoodCard ? eEffectTag.Herocardslotopen_silver_jpn
            : Tier >= RedTier ? eEffectTag.Herocardslotopen_red_jpn : eEffectTag.Herocardslotopen_gold_jpn, above: AboveWindow);
        if (isSound && Tier > 0)
            QelUISoundPlayer.PlaySound(Tier switch { <= 2 => eUISound.Gacha_CardConfirmNormal, <= 4 => eUISound.Gacha_CardConfirmEpic, _ => eUISound.Gacha_CardConfirmLegend }, false);
    }
}
