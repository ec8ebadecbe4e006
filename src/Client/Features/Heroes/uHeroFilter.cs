using System.Collections;
using Host;
using QelNotify.Lobby;
using static Kit;

/// <summary>Narrows a list of heroes while the player watches it.</summary>
[Template("uis/kor/common/herofilter_popup")]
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

    private const int heroCountStringIndex = 1300331;
    private const int Groups = 5, Stars = 6, Tiers = 7;
    private static readonly string[] classes = ["shield", "sword", "staff", "heart", "bow", "potion"];
    private const float Edge = 20, PageWidth = 1280;

    [Ui] private List<Toggle> battleTypeToggles_, evolveToggles_, tierToggles_;
    [Ui] private SceneObject battleTypeObj_, evolveObj_, tierObj_, titleTextObj_, confirmObj_, registerObj_;
    [Ui] private QelText registerText_;
    [Ui] private UIRect rectTransform_;

    private FilterInfo info = new();

    public uHeroFilter() => layer_ = eUILayer.layer_popup;

    public HeroFilter? HeroFilter => info.heroFilter_;

    /// <summary>The groups that have toggles. Those of rank and the rest are never shown.</summary>
    private (List<Toggle> Toggles, SceneObject Section)[] toggles_ =>
        [(battleTypeToggles_, battleTypeObj_), (evolveToggles_, evolveObj_), (tierToggles_, tierObj_)];

    Box ILook.Look() => Popup(PopupSize.Narrow, Title("Kit.Filter").As(out titleTextObj_), OnClose,
        Section(
                "classes",
                3,
                out battleTypeToggles_,
                [Texts.Guardian, Texts.Fighter, Texts.Mage, Texts.Helper, Texts.Archer, "material"],
                static (tab, i) => Signed(tab, Picture(classes[i]))
            )
            .As(out battleTypeObj_),
        Section("stars", Stars, out evolveToggles_, [.. Enumerable.Range(1, Stars).Select(static stars => (Words)$"stars{stars}")],
                static (tab, i) => Starred(tab, i + 1))
            .As(out evolveObj_),
        Section("tiers", 4, out tierToggles_, [.. Enumerable.Range(Texts.FirstTier, Tiers).Select(static text => (Words)text)],
                static (tab, i) => tab.Covered(FrameOf(i + 1)))
            .As(out tierObj_),
        Buttons(Button(OnRefresh).Neutral(), Button(OnRegister, "Kit.Confirm").Main().As(out confirmObj_),
            Button(OnRegister, out registerText_, "Kit.Confirm").Main().As(out registerObj_).Hidden())).As(out rectTransform_);

    /// <summary>The frame that cards of a tier have. Only awakened heroes reach the last tiers.</summary>
    private static Box FrameOf(int tier)
    {
        var frame = new Box("tier").On("tier1-frame").As(out Image image);
        image.Sprite = CommonSprites.GetCardTierFrameSmall(tier, isAwake: tier > TableExtended.LegendaryTier);
        image.RaycastTarget = false;
        return frame;
    }

    /// <summary>The word begins at the same distance from its sign, however long it is.</summary>
    internal static Box Signed(Box tab, Box sign)
    {
        const float SignSize = 34, Inset = 10, Apart = 8;
        foreach (var text in tab.Element.GetComponentsInChildren<Text>(includeInactive: true))
        {
            text.Alignment = Alignment.MiddleLeft;
            text.Rect.OffsetMin = text.Rect.OffsetMin with { X = Inset + SignSize + Apart };
        }
        return tab.Over(sign.Size(SignSize), Alignment.MiddleLeft, inset: Inset);
    }

    private static Box Starred(Box tab, int stars)
    {
        const float StarSize = 24;
        foreach (var text in tab.Element.GetComponentsInChildren<Text>(includeInactive: true)) text.Enabled = false;
        var row = Row(Value(out var count, "count").Hug(), Picture("star", StarSize)).Gap(3).Hug();
        count.Content = $"{stars}";
        return tab.Over(row);
    }

    /// <param name="mark">Puts a mark on a toggle.</param>
    private Box Section(string name, int columns, out List<Toggle> toggles, Words[] words, Func<Box, int, Box>? mark = null)
    {
        var tabs = Several(
            out toggles,
            words.Length,
            (out toggle, i) =>
            {
                var tab = Box.Tab(out toggle, name).Says(words[i]).Height(48).OnChange(CheckFilter);
                return mark is null ? tab : mark(tab, i);
            },
            name
        );
        // A shorter last line is as wide as the others.
        var lines = tabs.Chunk(columns).Select(static line => Row([.. line.Select(static tab => tab.Grow())]).Gap(8));
        return Column([Label(name).Tint(Theme.Gold), .. lines]).Gap(6);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        info = param as FilterInfo ?? new();
        if (Has(ViewType.RegisterBtn)) HeroFilter?.ApplyAction = OnApplyFilterCount;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        RibbonOf(titleTextObj_.Transform).SetActive(info.isShowTitleText_);
        registerObj_.SetActive(Has(ViewType.RegisterBtn));
        confirmObj_.SetActive(Has(ViewType.ConfirmBtn));
        ShowFilter();
        var place = rectTransform_.Parent!.GetComponent<StackLayout>()!;
        // Within the pages, which don't grow with a wide screen.
        float aside = Edge + MathF.Max(0, (UIManager.ScreenWidth - PageWidth) / 2);
        place.Padding = new(aside, aside, Edge, Edge);
        place.ChildAlignment = info.anchorType_ switch
        {
            eTransformAnchor.BottomLeft => Alignment.LowerLeft,
            eTransformAnchor.BottomRight => Alignment.LowerRight,
            _ => Alignment.MiddleCenter,
        };
        // The list answers with how many heroes pass.
        if (Has(ViewType.RegisterBtn)) UpdateHeroFilter.TempInstance.BroadCast();
    }

    private bool Has(ViewType part) => info.viewType_.HasFlag(part);
    private bool HasGroup(int group) => Has((ViewType)(1 << group));

    private void ShowFilter()
    {
        foreach (var (group, (toggles, section)) in toggles_.Index())
        {
            section.SetActive(HasGroup(group));
            foreach (var (bit, toggle) in toggles.Index()) toggle.SetSilently(((HeroFilter?.GetFilter(group) ?? 0) >> bit & 1) != 0);
        }
    }

    private void CheckFilter(bool isOn)
    {
        foreach (var (group, (toggles, _)) in toggles_.Index())
        {
            int chosen = toggles.Select(static (toggle, bit) => toggle.IsOn ? 1 << bit : 0).Sum();
            if (HeroFilter is { } filter && filter.GetFilter(group) != chosen) filter.SetFilter(group, chosen);
        }
    }

    public void OnRefresh()
    {
        foreach (int group in Enumerable.Range(0, Groups).Where(HasGroup)) HeroFilter?.SetFilter(group, 0);
        ShowFilter();
    }

    public void OnRegister()
    {
        info.CallBack?.Invoke();
        HeroFilter?.SaveFilter();
        OnClose();
    }

    public void OnClose() => UIManager.CloseUI(eUIType.common_HeroFilterPopup);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void OnApplyFilterCount(int count)
    {
        if (this != null) registerText_.text = string.Format(null, heroCountStringIndex.zorSystemString(), count);
    }
}
