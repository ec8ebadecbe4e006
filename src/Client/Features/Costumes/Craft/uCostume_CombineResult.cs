/*
 * Presents the costume that a composition has yielded. OnOpenUI keeps the item index from the
 * window's parameter, and OnShowUI then resolves it to a skin and an item row, fills in name, tier
 * and stars and asks the hero view to show the skin. The celebration waits in a callback given to
 * that view. The glint it starts is held in resultEffect_ until OnHideUI clears it.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The costume that a composition has made, on its hero, who stands on the podium of the fitting room.</summary>
[Template("uis/kor/lobby/costume_combine_result"), Window(eUIType.lobby_Costume_CraftResult)]
public partial class uCostume_CombineResult : UIBase, ILook
{
    private const float StageHeight = 460, TitleSize = 38;
    /// <summary>
    /// The least number of stars that shows burst_: 3 leave it hidden, 4 bring it out.
    /// </summary>
    private const int Precious = 4;

    /// <summary>The colour of the light: clear, so that it makes no place murky.</summary>
    private static readonly Color clear = Color.Hex("96FFF0");

    /// <summary>Seconds; longer than anybody looks at the result.</summary>
    private const float ConfettiTime = 120;

    [Ui] private QelText title_, tier_;
    [Ui] private List<Image> stars_;
    [Ui] private HeroModelView model_;
    [Ui] private Image home_;
    [Ui] private Effect confetti_;

    /// <summary>More rays, for the most precious costumes.</summary>
    [Ui] private SceneObject burst_;

    /// <summary>
    /// Stays -1 while no usable parameter has come.
    /// </summary>
    private int itemIndex_ = -1;
    private ZORGlint? resultEffect_;

    public uCostume_CombineResult() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var sheet = ResultSheet(Title(out title_).Sized(TitleSize), OnClose, HeroDais
            .Stage(
                out model_,
                out home_,
                StageHeight,
                Place(
                        Beams().As(out burst_).Hidden(),
                        Radiance.At(0, 0, StageHeight * 1.5f),
                        Confetti(out confetti_).At(Alignment.MiddleCenter, 0, 0, StageHeight, StageHeight)
                    )
                    .As(out EffectMask _)
            )
            .Grow()
            .Over(
                Column(Heading(out tier_).Center(), SummonWidgets.Stars(out stars_, 34)).Flush().On("tooltip").Pad(20, 8).Center().Hug(),
                Alignment.LowerLeft,
                inset: 12
            ));
        (title_.BestFit, title_.MinSize, title_.Wraps) = (true, (float)Letters.Large, false);
        return sheet;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // A null or a parameter that is not a boxed int, even a short, becomes -1 instead of
        // throwing.
        itemIndex_ = param as int? ?? -1;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (CostumeRules.SkinOf(itemIndex_) is not { } skin)
        {
            QelDebug.LogError($"ItemTable is null! [ index : {itemIndex_} ]");
            return;
        }
        var parcel = ItemTable.GetData(itemIndex_);
        (title_.text, tier_.text) = (parcel.ItemName.zorLevelString(), ItemHelper.GetItemTierText(parcel.ItemTier));
        int stars = CostumeRules.StarsOf(itemIndex_);
        stars_.ShowCount(stars);
        burst_.SetActive(stars >= Precious);
        home_.ShowFittingRoom();
        ShowTier(parcel);
        confetti_.Ground = confetti_.SceneObject.Rect;
        // The glint, the hero's joy and the sound run when model_.Show calls back, not with this
        // statement.
        model_.Show(skin, () =>
        {
            this.Greet(model_, ref resultEffect_);
            HeroGrowthManager.instance!.Rejoice();
            QelUISoundPlayer.PlaySound(eUISound.HeroCombine_Success, false);
        }, HeroGrowthManager.EnterType.Wardrobe);
    }

    public override void OnHideUI()
    {
        GlintManager.ClearGlint(ref resultEffect_);
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    /// <summary>
    /// Gives the tier's colour to the text alone; the Radiance gets the same clear tint for every
    /// tier. It has no field, so it is searched for among the children, inactive ones too.
    /// </summary>
    private void ShowTier(ItemTable parcel)
    {
        tier_.Color = ShopLooks.ColourOf(parcel);
        SceneObject.GetComponentInChildren<Radiance>(includeInactive: true)!.Tint(clear);
    }

    /// <summary>Light from above.</summary>
    private static Box Beams()
    {
        // 460 * 3.2 makes a side of 1472. With its centre 285 above the stage's middle, the square
        // still reaches 451 below it, past the lower edge at 230.
        const float Size = StageHeight * 3.2f;
        var beams = new Box("beams").As(out Image light).At(Alignment.MiddleCenter, 0, StageHeight * 0.62f, Size, Size);
        light.Sprite = "particle/rays";
        light.Color = clear with { A = 0.42f };
        light.Additive = 1;
        // The square is larger than the stage and must not catch taps meant for something else.
        light.RaycastTarget = false;
        return beams;
    }

    private static Box Confetti(out Effect effect)
    {
        var confetti = new Box("confetti").As(out effect);
        (effect.Path, effect.Length, effect.PlayOnEnable) = ("xparcelopened", ConfettiTime, true);
        return confetti;
    }
}
