/*
 * Shows toggles for classes, stars and tiers and edits the HeroFilter in the FilterInfo that the
 * opener passed. OnOpenUI takes the info and hooks a callback into the filter, and OnShowUI then
 * sets the visible parts and the toggles from the filter's bits. A tap runs CheckFilter, which
 * writes changed groups into the filter at once. The number of passing heroes comes back through
 * ApplyAction and fills the texts. Confirming calls the opener back, saves the filter and closes.
 */
using System.Collections;
using Host;
using QelNotify.Lobby;
using static FilterLooks;
using static Kit;

/// <summary>Narrows a list of heroes while the player watches it.</summary>
[Template("uis/kor/common/herofilter_popup"), Window(eUIType.common_HeroFilterPopup)]
public partial class uHeroFilter : UIBase, ILook
{
    /// <summary>The parts of the popup that are shown. The first bits are the groups of a filter, in their order.</summary>
    [Flags]
    public enum ViewType
    {
        BattleType = 1, Evolve = 2, Tier = 4, Rank = 8, ETC = 16, Bottom = 32, ConfirmBtn = 64, RegisterBtn = 128,
        Basic = BattleType | Evolve | Tier | Rank,
        All = Basic | ETC,
        Confirm = Bottom | ConfirmBtn,
        Register = Bottom | RegisterBtn,
    }

    private const int heroCountStringIndex = 1300331, LeftText = 60199980;
    /// <summary>
    /// Groups also counts those without toggles, so that OnRefresh reaches them.
    /// </summary>
    private const int Groups = 5, Stars = 6, Tiers = 7;
    /// <summary>
    /// The place in this array is the toggle's bit in the filter, so a new order would change what
    /// a filter means. The words have to keep the same order.
    /// </summary>
    private static readonly string[] classes = ["shield", "sword", "staff", "heart", "bow", "potion"];
    private static readonly Words[] classWords = [Texts.Guardian, Texts.Fighter, Texts.Mage, Texts.Helper, Texts.Archer, "material"];
    private const float AboveFoot = 156;

    /// <summary>Without a title the first lane would lie below the cross.</summary>
    private const float BelowCross = 10;


    [Ui] private List<Toggle> battleTypeToggles_, evolveToggles_, tierToggles_;
    [Ui] private SceneObject battleTypeObj_, evolveObj_, tierObj_, titleTextObj_, confirmObj_, registerObj_, leftObj_, air_;
    [Ui] private QelText registerText_, left_;
    [Ui] private UIRect rectTransform_;

    /// <summary>
    /// Stands in until the popup is opened, so that info is never null.
    /// </summary>
    private FilterInfo info = new();

    public uHeroFilter() => layer_ = eUILayer.layer_popup;

    public HeroFilter? HeroFilter => info.heroFilter_;

    /// <summary>The groups that have toggles. Those of rank and the rest are never shown.</summary>
    private (List<Toggle> Toggles, SceneObject Section)[] toggles_ =>
        [(battleTypeToggles_, battleTypeObj_), (evolveToggles_, evolveObj_), (tierToggles_, tierObj_)];

    /// <summary>
    /// The two confirm buttons share one place, and OnShowUI decides which is seen. Each lane calls
    /// CheckFilter on a change and hands out its toggles in the order of the bits.
    /// </summary>
    Box ILook.Look() => Popup(PopupSize.Full, Title("Kit.Filter").As(out titleTextObj_), OnClose,
        new Box("air").Height(BelowCross).As(out air_),
        Lane("classes", out battleTypeToggles_, classes.Length, CheckFilter, static i => classWords[i],
                static (tab, i) => Signed(tab, Picture(classes[i])))
            .As(out battleTypeObj_),
        Lane("stars", out evolveToggles_, Stars, CheckFilter, static i => $"stars{i + 1}", static (tab, i) => Starred(tab, i + 1))
            .As(out evolveObj_),
        Lane("tiers", out tierToggles_, Tiers, CheckFilter, static i => Texts.FirstTier + i,
                static (tab, i) => i == TableExtended.LegendaryTier ? Tinted(tab, HeroMarks.Awakened) : Tinted(tab, i))
            .As(out tierObj_),
        Layers(
            Buttons(Button(OnRefresh).Neutral(), Button(OnRegister, "Kit.Confirm").Main().As(out confirmObj_),
                Button(OnRegister, out registerText_, "Kit.Confirm").Main().As(out registerObj_).Hidden()),
            Row(Row(Picture("friends", 28), Value(out left_)).On("pill").Pad(14, 6).Hug().As(out leftObj_), Space())
        )).As(out rectTransform_);

    public override IEnumerator OnOpenUI(object? param)
    {
        // A parameter that is null or of another type gives an info with default values.
        info = param as FilterInfo ?? new();
        // The lists behind go on counting with filters of their own.
        var shown = info;
        HeroFilter?.ApplyAction = count =>
        {
            // Once the popup has been opened with another info, counts from the earlier filter no
            // longer match and are dropped.
            if (info == shown) OnApplyFilterCount(count);
        };
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        RibbonOf(titleTextObj_.Transform).SetActive(info.isShowTitleText_);
        air_.SetActive(!info.isShowTitleText_);
        registerObj_.SetActive(Has(ViewType.RegisterBtn));
        confirmObj_.SetActive(Has(ViewType.ConfirmBtn));
        ShowFilter();
        Lay(rectTransform_, info.anchorType_, AboveFoot);
        // Hidden until a count arrives, so a number from the last time doesn't show.
        leftObj_.SetActive(false);
        // The list answers with how many heroes pass.
        if (Has(ViewType.RegisterBtn)) UpdateHeroFilter.TempInstance.BroadCast();
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        // Runs however the popup was closed, also without confirming.
        info.Closed?.Invoke();
    }

    private bool Has(ViewType part) => info.viewType_.HasFlag(part);
    /// <summary>
    /// Group 2 gives 1 &lt;&lt; 2 = 4, which is Tier. The order of the groups and the values of
    /// ViewType have to stay in step.
    /// </summary>
    private bool HasGroup(int group) => Has((ViewType)(1 << group));

    private void ShowFilter()
    {
        foreach (var (group, (toggles, section)) in toggles_.Index())
        {
            section.SetActive(HasGroup(group));
            // For a filter of 0b101 the bits 0 and 2 are 1, so the first and third toggles are on;
            // without a filter all are off. Set silently, since CheckFilter would otherwise read
            // toggles that are only half updated.
            foreach (var (bit, toggle) in toggles.Index()) toggle.SetSilently(((HeroFilter?.GetFilter(group) ?? 0) >> bit & 1) != 0);
        }
    }

    private void CheckFilter(bool isOn)
    {
        // The callback doesn't tell which toggle changed, so the groups are all read again and
        // only those that differ are written.
        foreach (var (group, (toggles, _)) in toggles_.Index())
        {
            // Each toggle adds a bit of its own, so the sum is the mask: the first and third give
            // 1 + 4 = 5.
            int chosen = toggles.Select(static (toggle, bit) => toggle.IsOn ? 1 << bit : 0).Sum();
            if (HeroFilter is { } filter && filter.GetFilter(group) != chosen) filter.SetFilter(group, chosen);
        }
    }

    public void OnRefresh()
    {
        // Only groups that the view shows are reset; a hidden one keeps its choice.
        foreach (int group in Enumerable.Range(0, Groups).Where(HasGroup)) HeroFilter?.SetFilter(group, 0);
        // The toggles don't follow the filter by themselves and have to be set from it again.
        ShowFilter();
    }

    public void OnRegister()
    {
        info.CallBack?.Invoke();
        HeroFilter?.SaveFilter();
        OnClose();
    }

    /// <summary>
    /// What was toggled is already in the filter, and closing doesn't take it back; it only skips
    /// the callback and the saving.
    /// </summary>
    public void OnClose() => UIManager.CloseUI(eUIType.common_HeroFilterPopup);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void OnApplyFilterCount(int count)
    {
        // The filter still holds this callback after the popup is gone, and a destroyed popup
        // counts as null here.
        if (this == null) return;
        registerText_.text = string.Format(null, heroCountStringIndex.zorSystemString(), count);
        left_.text = LeftText.With(count);
        // Both texts are filled, but the separate count shows only where no register button
        // carries it.
        leftObj_.SetActive(!Has(ViewType.RegisterBtn));
    }
}
