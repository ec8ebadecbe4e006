/*
 * Shows the steps of a combo side by side, each with its best prize on top and the rest as lines
 * on its front. The popup builds five step widgets up front; OnOpenUI passes each its index and
 * the whole list, because a step's height, metal and rays depend on how many there are. Init hides
 * a step beyond the list, and otherwise hands the things of its table to ShowThings, which picks
 * the prize and leaves the remainder to ComboLine.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Host;
using static Kit;
using Param = uPackageItem_InfoPopup.Param;

/// <summary>What each step of a combo brings.</summary>
[Template("uis/kor/lobby/combo_info_popup"), Window(eUIType.lobby_ComboInfoPopup)]
public partial class uCombo_InfoPopup : UIBase, ILook
{
    private const int NameLevelText = 92019, WarningText = 1050126, MostSteps = 5;
    private const float PopupHeight = 456;

    [Ui] private uPackageItem_comboInfo[] combo_list_;
    [Ui] private SceneObject tipObj_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(Words.Of(eZorStringType.Level, NameLevelText)), OnClose,
        Row(Several(out combo_list_, MostSteps, uPackageItem_comboInfo.Standing))
            .Pad(14, 12)
            .Aligned(Alignment.LowerCenter)
            .On("well")
            .As(out RectMask _)
            .Before("meadow_hill", Looks.Undimmed, PictureKinds.LandmarkOverCards)
            .Height(PopupHeight),
        Label(uPackageItem_InfoPopup.OneOfText).Tint(Theme.Gold).Center().As(out tipObj_).Hidden(),
        Label(WarningText).Tint(Theme.Muted).Center());

    public override IEnumerator OnOpenUI(object? param)
    {
        // Any other parameter leaves the popup as it was built.
        if (param is not Param about) yield break;
        tipObj_.SetActive(about.showTip);
        if (!about.isCombo) QelDebug.LogError("param isCombo is false!");
        // All five blocks are called, also those beyond the list, since Init is what hides them.
        foreach (var (i, block) in combo_list_.Index()) block.Init(i, about.tableInfoes);
        // Comes last, because the blocks read tableInfoes and the pool may hand the object out
        // again.
        if (about.IsUsing) about.PushSelf();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}

/// <summary>One of the steps, which stand side by side: the further, the higher. The best that it brings stands on it, the rest is written
/// on its front.</summary>
public class uPackageItem_comboInfo : QelUIScenelet, ILook
{
    private const float SmallestPrize = 216, LargestPrize = 228, MedalSize = 58;

    /// <summary>A person as a prize: higher than things, he comes out of a card.</summary>
    private const float Figure = 244, CardWidth = 164, CardHeight = 214, CardLean = 7;

    /// <summary>
    /// Runs from the least to the best and is indexed together with grounds, so both need the same
    /// length.
    /// </summary>
    private static readonly Color[] metals = [Color.Hex("D08A5A"), Color.Hex("DCE4F6"), Theme.Gold];
    private static readonly Color[] grounds = [Color.Hex("5B4C9E"), Color.Hex("6E5ABA"), Color.Hex("8767D6")];

    [Ui] private QelText number_, name_, amount_;
    [Ui] private Image medal_, ground_, prize_, rays_;
    [Ui] private SceneObject card_;
    [Ui] private LayoutElement top_;
    [Ui] private Transform rest_;

    private readonly List<ComboLine> lines_ = [];
    /// <summary>
    /// The item on top, kept for the tooltip; ShowThings sets it.
    /// </summary>
    private int item_;

    Box ILook.Look() =>
        Column(
                Place(
                        ShopLooks.Rays(520, 0.9f).As(out rays_),
                        Invitation(out card_, CardWidth, CardHeight, 4),
                        ShopLooks.Shadow().AtFoot(30, 40, -8),
                        Picture(out prize_).Inside(0, 0, 0, -8)
                    )
                    .Height(SmallestPrize)
                    .As(out top_)
                    .OnClick(OnTooltip),
                Column(
                        Row(
                                Layers(Place(Picture(out medal_, "star").Inside()), Heading(out number_).Tint(Theme.Brown).Center())
                                    .Size(MedalSize),
                                Column(Heading(out amount_).Left(), Value(out name_).Left()).Flush().Grow()
                            )
                            .Tight(),
                        Column().Flush().As(out rest_)
                    )
                    .On("dyed")
                    .As(out ground_)
                    .Pad(14, 12)
                    .Tight()
            )
            .Flush();

    /// <summary>An invitation, open and shining.</summary>
    internal static Box Invitation(
        out SceneObject card,
        float width,
        float height,
        float above,
        [CallerArgumentExpression(nameof(card))] string name = ""
    )
    {
        // The light is a square of one and a half times the card's height, 321 for a card of 214,
        // so it shines out past the edges.
        var light = HeroDais.Light(0.9f).At(Alignment.MiddleCenter, 0, 0, height * 1.5f, height * 1.5f);
        var box = Place(new Box("back").On("cardback1").Inside(), light)
            .At(Alignment.LowerCenter, 0, above, width, height)
            .As(out card, name)
            .Hidden();
        // Only the roll is set, so the card leans by 7 degrees within its own plane.
        card.Transform.LocalRotation = System.Numerics.Quaternion.CreateFromYawPitchRoll(0, 0, CardLean * Angles.Degree);
        return box;
    }

    /// <summary>A step in a row, in which each has a height of its own.</summary>
    public static Box Standing(out uPackageItem_comboInfo step, int index)
    {
        // Without these two the row could stretch the steps to one height, and the stairs would be
        // lost.
        var box = Widget(out step);
        (box.FillsHeight, box.Stretches) = (false, false);
        return box;
    }

    /// <summary>
    /// Metals are counted from the end, so the last step is gold however many there are: two steps
    /// give indexes 1 and 2, while five give -2 to 2, which the clamp turns into 0, 0, 0, 1, 2.
    /// </summary>
    public void Init(int step, List<Param.TableInfo> steps)
    {
        SceneObject.SetActive(step < steps.Count);
        if (step >= steps.Count) return;
        number_.text = Utill.GetNumericString(step + 1);
        // The last step is the best.
        int metal = Math.Clamp(metals.Length - steps.Count + step, 0, metals.Length - 1);
        (medal_.Color, medal_.Grey, ground_.Color) = (metals[metal], metal == 1 ? 1 : 0, grounds[metal]);
        rays_.Color = rays_.Color with { A = step == steps.Count - 1 ? 0.9f : 0.4f };
        // Three steps become 216, 222 and 228 high. The Max keeps a single step from dividing by
        // zero; it stays at 216.
        top_.MinHeight = top_.PreferredHeight = SmallestPrize + (LargestPrize - SmallestPrize) * step / MathF.Max(1, steps.Count - 1);
        ShowThings(uPackageItem_InfoSlot.ThingsIn(steps[step]));
    }

    public void OnTooltip() => Qel.Helpers.ItemHelper.OnItemTooltip(item_, false);

    /// <summary>What can't be had for the asking is worth more than money.</summary>
    private void ShowThings(List<(int Item, int Hero, int Count, string Amount)> things)
    {
        // Takes the last thing that is no resource. If all are resources the search gives -1, and
        // the Max makes that the first one.
        int best = Math.Max(0, things.FindLastIndex(static thing => !Qel.Helpers.ItemHelper.IsResourceItem(thing.Item)));
        if (things.Count == 0) return;
        (item_, _, int count, amount_.text) = things[best];
        // A result above 0 means that the item holds a hero, who is then shown whole in front of
        // the card; anything else is drawn as a large item with its count.
        int hero = ShopLooks.BestHeroIn(item_);
        card_.SetActive(hero > 0);
        if (hero > 0) Looks.Show(prize_, PictureKinds.Whole.Of(UnitTable.GetData(hero).Skin));
        else this.ShowLarge(item_, count, prize_);
        // Lets a hero reach 244 - 228 = 16 above the box. The 0 for things matters as well, since
        // the widget may have shown a hero before.
        prize_.Rect.OffsetMax = new(0, hero > 0 ? Figure - LargestPrize : 0);
        name_.SetLevelString(ItemTable.GetData(item_).ItemName);
        // Taken out only after its values have been read, so that the lines below don't repeat the
        // prize. This changes the caller's list.
        things.RemoveAt(best);
        lines_.Show(rest_, things, static (line, thing, _) => line.Show(thing.Item, thing.Amount));
    }
}

/// <summary>What comes along with the best of a step.</summary>
public class ComboLine : QelUIScenelet, ILook
{
    /// <summary>
    /// Also the size of the picture, which therefore fills the line from top to bottom.
    /// </summary>
    private const float High = 29;

    [Ui] private Image picture_;
    [Ui] private QelText name_, amount_;

    Box ILook.Look() =>
        Row(Picture(out picture_, size: High), Label(out name_).Left().Grow(), Value(out amount_).Tint(Theme.Gold)).Tight().Height(High);

    public void Show(int item, string amount)
    {
        this.ShowItem(item, picture_);
        name_.SetLevelString(ItemTable.GetData(item).ItemName);
        amount_.text = amount;
    }
}
