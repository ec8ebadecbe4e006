/*
 * Builds one card of a summon result, fills it with a hero or a piece, and runs its light, glints,
 * fading and sounds. Init and InitEquip set Tier, Evolve and UnitIndex, then call Deal, which
 * resets what the previous use left and creates itemSlot_ on its first call; only after that can
 * itemSlot_ be filled. While SlotId is 0 the card holds nothing, and SetShowSlot and Turn ignore
 * it. The light can be moved from the card to a layer of the table, so code that hides the card
 * has to deal with light_ separately.
 */
using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static GlintManager;
using static Kit;

/// <summary>One card of a summon. Its back tells how good it is; turned, it shows the hero or the piece.</summary>
[Template("uis/kor/common/herorewards_cardslot")]
public partial class uHeroRewards_CardSlot : QelUIScenelet, ILook
{
    public const float CardWidth = 176, CardHeight = 236;
    private const float FadeTime = 0.15f, EmblemSize = 104, FoilSize = 172, LightSize = 430, GreatLightSize = 600;
    private const int AboveWindow = 6, PlainTier = 2, RedTier = 6;

    public enum FlipState { NoneFlip, HalfFlip, FullFlip }

    [Ui] private UIRect posTrans_, rotTrans_, cardRectTrans_, fx_pos_;
    [Ui] private Image frontImage_, backImage_, backRim_;
    [Ui] private Image light_, foil_;
    [Ui] private Button openButton_;
    [Ui] private CanvasGroup canvasGroup_;
    [Ui] private uCardDragEvent cardDragEvent_;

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

    /// <summary>
    /// The nesting decides what moves together: posTrans_ lifts and scales the card with its
    /// glints, rotTrans_ turns only the back and the contents, and canvasGroup_ fades whatever lies
    /// inside it. The picture in frontImage_ is part of the back, so it vanishes with backImage_.
    /// </summary>
    Box ILook.Look()
    {
        var look = Place(
                Place(
                        ShopLooks.Rays(LightSize, strength: 1).As(out light_).Hidden(),
                        Place(
                                Place(
                                        Place().On("tier5-frame").As(out backRim_),
                                        Place().On("cardfoil").Inside(13, 13, 13, 13),
                                        ShopLooks.Rays(FoilSize).As(out foil_),
                                        Picture(out frontImage_, "book").At(Alignment.MiddleCenter, 0, 0, EmblemSize, EmblemSize),
                                        Star(0.16f, 0.12f),
                                        Star(0.84f, 0.12f),
                                        Star(0.16f, 0.88f),
                                        Star(0.84f, 0.88f)
                                    )
                                    .On("cardback0")
                                    .As(out backImage_),
                                Place().As(out cardRectTrans_)
                            )
                            .As(out rotTrans_),
                        Place().As(out fx_pos_),
                        Place().As(out Image touch).As(out openButton_),
                        Place().As(out Image hand).As(out cardDragEvent_)
                    )
                    .As(out posTrans_)
            )
            .As(out canvasGroup_)
            .Width(CardWidth)
            .Height(CardHeight);
        // The contents start half a turn round, so that they read the right way when rotTrans_
        // stands at the angle of a full flip.
        cardRectTrans_.LocalAngles = new(0, 180, 0);
        touch.Color = hand.Color = Color.Clear;
        return look;

        static Box Star(float x, float y) => Picture("star").At(new(x, y), 24, 24);
    }

    /// <summary>The light behind each good card among others; the table shines around a card that lies alone. It tells the tier: nothing
    /// special has none.</summary>
    public void SetLight(bool isOn) =>
        light_.SceneObject.SetActive(isOn && Tier > PlainTier && GetComponentInParent<CardTable>() is not { Cards.Count: 1 });

    /// <summary>
    /// Reads Tier and IsGoodCard, so both must be set before. The alpha in the with expression
    /// belongs to the tier colour alone; Theme.Gold keeps its own. Below the legendary tier a good
    /// card gets alpha 1 and another one 0.6.
    /// </summary>
    private void ColourLight()
    {
        bool isGreat = Tier >= TableExtended.LegendaryTier;
        float strength = isGreat || IsGoodCard ? 1 : 0.6f;
        light_.Color = isGreat
            ? Theme.Gold
            : Color.Lerp(Qel.Helpers.HeroHelper.GetHeroTierColor(Tier), Color.White, 0.55f) with
            {
                A = strength,
            };
        light_.Rect.SizeDelta = new(isGreat ? GreatLightSize : LightSize);
    }

    /// <summary>A good card shines under its back already. Its light lies below the other cards, so it falls on none of them.</summary>
    public void ShowLightBelow()
    {
        if (!IsGoodCard || GetComponentInParent<CardTable>() is not { } table) return;
        SetLight(true);
        // Keeping the world place leaves the light behind this card although its parent is now the
        // table's layer.
        light_.Transform.SetParent(table.Lights, keepWorldPlace: true);
        ShowGoodCardEffect();
    }

    /// <summary>Goes with the card when it leaves its place.</summary>
    public void CarryLight()
    {
        TakeLight();
        SetLight(true);
    }

    /// <summary>Back from below the other cards.</summary>
    private void TakeLight()
    {
        // Switched off first, so the light isn't seen jumping back; CarryLight switches it on
        // again afterwards.
        SetLight(false);
        light_.Transform.SetParent(posTrans_, keepWorldPlace: false);
        light_.Transform.SetAsFirstSibling();
        (light_.Transform.LocalPosition, light_.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    protected override void OnEnabled()
    {
        // OnDisabled forgets a turn in progress, so the card takes the resting angle of its
        // recorded state when it comes back.
        SetAngle(GetAngle(IsFlip));
        ShowGoodCardEffect();
    }

    protected override void OnDisabled()
    {
        // With no flip recorded, IsFlipComplete goes by IsFlip alone and LieFaceUp may set the
        // angle at once.
        coFlip_ = null;
        ClearGlint(ref goodEffect_);
        ClearGlint(ref openEffect_);
        ClearGlint(ref lightningEffect_);
        ClearGlint(ref rotateEffect_);
    }

    /// <param name="isAlone">Whether there is room for his title; among others the line tells his tier.</param>
    public void Init(UnitReward reward, TreasureType kind, bool isAlone)
    {
        var unit = UnitTable.GetData(reward.Unit);
        (Tier, Evolve, UnitIndex) = (unit.Tier, 0, unit.Index);
        Deal(reward.Id, ContentHelper.GetGachaDirecting(unit, kind), "book");
        uItemCardFunc.InitHero(itemSlot_, unitIndex: unit.Index, applyMaxStar: false);
        itemSlot_.SetHeroNameObject(true);
        itemSlot_.SetLevelTextObject(false);
        itemSlot_.SetName(unit.Name.zorLevelString());
        string tier = ItemHelper.GetItemTierText((sbyte)unit.Tier);
        itemSlot_.SetNickName(isAlone ? $"{tier}\n{UnitSkinTable.GetData(unit.Skin).Title.zorLevelString()}" : tier);
        itemSlot_.SetStars(reward.Evolve);
        // Only a fighter whom the current stage reports as unknown is marked as new; without a
        // stage there is no mark.
        itemSlot_.SetNewMark(unit.eBattleType.IsFighter() && GachaResultStage.Current is { } stage && stage.IsUnknown(unit.Index));
    }

    /// <summary>
    /// The serial becomes SlotId, which OnClick hands to the tooltip, and a UnitIndex of 0 is what
    /// marks the card as a piece in the other methods.
    /// </summary>
    public void InitEquip(long serial)
    {
        var piece = Qel.Logics.Item.instance.GetEquipItem(serial)!;
        var item = ItemTable.GetData(piece.Id);
        (Tier, Evolve, UnitIndex) = (piece.ItemTier, piece.Evolve, 0);
        Deal(serial, ContentHelper.GetGachaDirecting(ItemRules.EquipRowOf(item)!), "chest");
        uItemCardFunc.InitEquipItem(itemSlot_, serial);
        itemSlot_.SetEquipName(item.ItemName.zorLevelString());
        itemSlot_.SetNickName(ItemHelper.GetItemTierText((sbyte)Tier));
    }

    /// <summary>Takes the card out of the result.</summary>
    public void Hide()
    {
        // The light may hang in the table's layer, where switching off the card wouldn't hide it.
        TakeLight();
        (SlotId, DirectingData) = (0, ContentHelper.GetGachaDirectingDefault());
        SceneObject.SetActive(false);
    }

    public void SetInteractable(bool isActive)
    {
        openButton_.Interactable = isActive;
        // A face-up card has no use for the swipe, so its drag layer stays off even when the card
        // is interactive, and taps are left to openButton_.
        cardDragEvent_.SetImageRaycast(isActive && !IsFaceUp);
    }

    public void ShowContents(bool isShow)
    {
        cardRectTrans_.SceneObject.SetActive(IsShowContents = isShow);
        backImage_.SceneObject.SetActive(!isShow);
    }

    public void SetShowSlot(bool isShow)
    {
        // An empty card is never shown, and one that is already off needs no fading out.
        if (SlotId == 0 || !isShow && !SceneObject.ActiveSelf) return;
        // Needed for hiding too, because the fade runs on the active card and switches it off at
        // its end.
        SceneObject.SetActive(true);
        // A light in the table's layer is outside canvasGroup_ and doesn't fade with the card, so
        // it is switched here.
        if (light_.Transform.Parent != posTrans_) SetLight(isShow);
        StopTask(fade);
        // Starting at the present alpha lets a fade that was cut short turn round without a jump:
        // hidden again at 0.4, the card goes from 0.4 to 0.
        if (SceneObject.ActiveInHierarchy) fade = StartTask(Fade(canvasGroup_.Alpha, isShow));
    }

    private IEnumerator Fade(float from, bool isShow)
    {
        for (float time = 0; time <= FadeTime; time += QelTime.DeltaTime)
        {
            canvasGroup_.Alpha = float.Lerp(from, isShow ? 1 : 0, time / FadeTime);
            yield return null;
        }
        // The loop rarely ends exactly on FadeTime, so the final alpha is set here. After a fade
        // out the object goes off, which clears the glints through OnDisabled.
        canvasGroup_.Alpha = isShow ? 1 : 0;
        SceneObject.SetActive(isShow);
    }

    /// <summary>
    /// Makes the slot ready for reuse. The caller must have set Tier, since ColourLight depends on
    /// it, and the directing is stored before ColourLight and backRim_ ask IsGoodCard.
    /// </summary>
    private void Deal(long id, GachaConfig.GachaDirecting directing, string emblem)
    {
        SlotId = id;
        DirectingData = directing;
        ColourLight();
        IsFlip = FlipState.NoneFlip;
        IsPlayRotate = false;
        IsClicked = false;
        posTrans_.LocalPosition = Vector3.Zero;
        posTrans_.LocalScale = Vector3.One;
        canvasGroup_.Alpha = 1;
        SceneObject.SetActive(true);
        // The contents are active while itemSlot_ is created inside them, and are hidden again
        // below.
        ShowContents(true);
        if (itemSlot_ == null)
        {
            itemSlot_ = uItemCard.CreateUI(cardRectTrans_, uItemCard.Size.Gacha)!;
            // The handlers are added together with itemSlot_, once per slot; adding them at every
            // deal would run them several times per tap.
            openButton_.OnClick.Add(OnClick);
            cardDragEvent_.dragEvent_.Add(OnOpenCard);
        }
        ShowContents(false);
        Looks.Panel(backImage_.SceneObject, "cardback" + (int)directing.SpreadCardBackColor);
        backRim_.SceneObject.SetActive(IsGoodCard);
        (foil_.Additive, foil_.Color) = (1, (IsGoodCard ? Theme.Gold : Color.White) with { A = IsGoodCard ? 0.9f : 0.4f });
        frontImage_.Sprite = Theme.Icon(emblem);
        cardDragEvent_.Init(rotTrans_);
        cardDragEvent_.OnReset();
        // A dealt card takes no input until SetInteractable(true) is called.
        SetInteractable(false);
    }

    /// <summary>
    /// Closed, a good card gets the plain good glint. Face up with IsSelectEffect it gets the
    /// mythic one if it is a hero of the mythology tier, and otherwise the very good one, so a
    /// mythic piece gets the latter. An empty card gets none.
    /// </summary>
    private void ShowGoodCardEffect()
    {
        bool isRare = IsFaceUp && DirectingData.IsSelectEffect;
        var tag =
            !isRare ? eEffectTag.Herocardslotgood
            : UnitIndex > 0 && IsMythic ? eEffectTag.HeroCardslotMyth
            : eEffectTag.Herocardslotverygood;
        fx_pos_.Shine(ref goodEffect_, tag, SlotId != 0 && (isRare || IsGoodCard), AboveWindow);
    }

    private bool IsMythic => Tier == TableExtended.MythologyTier;

    private void ShowAncientSelectEffect() => fx_pos_.Shine(ref lightningEffect_,
        IsMythic ? eEffectTag.HeroCardslotopen_mythic : eEffectTag.HeroCardslotopen_lightning, DirectingData.IsSelectEffect, AboveWindow);

    /// <summary>
    /// The glint goes by IsGoodCard first and then by tier: a good card of tier 6 opens red, one of
    /// tier 5 gold, and one that isn't good silver whatever its tier. The sound goes by tier alone:
    /// 1 and 2 normal, 3 and 4 epic, 5 and above legend. Without isSound the glint still plays.
    /// </summary>
    private void ShowOpenEffect(bool isSound)
    {
        fx_pos_.Shine(ref openEffect_, !IsGoodCard ? eEffectTag.Herocardslotopen_silver_jpn
            : Tier >= RedTier ? eEffectTag.Herocardslotopen_red_jpn : eEffectTag.Herocardslotopen_gold_jpn, above: AboveWindow);
        if (isSound && Tier > 0)
            QelUISoundPlayer.PlaySound(
                Tier switch
                {
                    <= 2 => eUISound.Gacha_CardConfirmNormal,
                    <= 4 => eUISound.Gacha_CardConfirmEpic,
                    _ => eUISound.Gacha_CardConfirmLegend,
                },
                false
            );
    }
}
