using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Which pieces are meant when many are chosen at once. It edits its opener's filter, and stores it on confirming.</summary>
[Template("uis/kor/common/equipfilter_popup")]
public partial class uEquipFilter : UIBase, ILook
{
    /// <summary>The parts of the popup that are shown.</summary>
    [Flags]
    public enum ViewType
    {
        EquipType = 1, Evolve = 2, Tier = 4, OptionType = 8, Bottom = 16, All = EquipType | Evolve | Tier | OptionType | Bottom,
    }

    private const float PageWidth = 1280, AboveFoot = 116;
    private const int Sections = 4, FirstTierText = Texts.FirstTier, SetTexts = 1139;

    private static readonly string[] kinds = ["sword", "armour", "helmet", "ring", "necklace", "gem"];

    [Ui] private UIRect rectTransform_;
    [Ui] private List<Toggle> equipTypeToggles_, evolveToggles_, tierToggles_, optionTypeToggles_;
    [Ui] private SceneObject[] filterObj_;
    [Ui] private SceneObject titleTextObj_;

    [Set] private List<Image> setSigns_ = [];

    private EquipFilterInfo info = new();

    /// <summary>A toggle's place in its section is its bit.</summary>
    private List<Toggle>[] toggles_ => [equipTypeToggles_, evolveToggles_, tierToggles_, optionTypeToggles_];

    public uEquipFilter() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        Box[] parts =
        [
            Section(
                "kind",
                out equipTypeToggles_,
                6,
                static i => $"kind{i}",
                static (tab, i) => uHeroFilter.Signed(tab, Picture(kinds[i]))
            ),
            Section("stars", out evolveToggles_, 6, static i => $"uHeroFilter.stars{i + 1}", static (tab, i) => Starred(tab, i + 1)),
            Section("tier", out tierToggles_, 7, static i => FirstTierText + i, Tinted),
            Section(
                "set",
                out optionTypeToggles_,
                6,
                static i => SetTexts + (int)SetAt(i),
                (tab, _) =>
                {
                    var sign = Picture(out var picture);
                    setSigns_.Add(picture);
                    return uHeroFilter.Signed(tab, sign);
                }
            ),
            Buttons(Button(OnRefresh).Neutral(), Button(OnRegister).Main()),
        ];
        filterObj_ = [.. parts.Select(static part => part.Element)];
        return Popup(PopupSize.Full, Title("title").As(out titleTextObj_), OnClose, parts).As(out rectTransform_);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        info = param as EquipFilterInfo ?? new();
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        foreach (var (i, sign) in setSigns_.Index()) Looks.Show(sign, CommonSprites.GetEquipOptionType(SetAt(i)));
        RibbonOf(titleTextObj_.Transform).SetActive(info.isShowTitleText_);
        foreach (var (bit, part) in filterObj_.Index()) part.SetActive(Shows(bit));
        foreach (var (section, toggles) in toggles_.Index())
            foreach (var (bit, toggle) in toggles.Index()) toggle.SetSilently((info.equipFilter_?.GetFilter(section) >> bit & 1) == 1);
        Place();
        if ((info.viewType_ & ViewType.All) != 0) UpdateEquipFilter.TempInstance.BroadCast();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnRefresh()
    {
        foreach (int section in Enumerable.Range(0, Sections).Where(section => Shows(section) && info.equipFilter_ is not null))
        {
            foreach (var toggle in toggles_[section]) toggle.SetSilently(false);
            SetFilter(section);
        }
    }

    public void OnRegister()
    {
        info.Callback?.Invoke();
        info.equipFilter_?.SaveFilter();
        OnClose();
    }

    public void OnClose() => UIManager.CloseUI(this);

    private static OptionType SetAt(int place) =>
        Enum.GetValues<OptionType>().First(set => EquipFilter.GetOptionType(set) == place + 1);

    /// <summary>Of the colour of its tier while it isn't chosen.</summary>
    private static Box Tinted(Box tab, int tier)
    {
        const float Pale = 0.76f;
        var tone = Qel.Helpers.HeroHelper.GetHeroTierColor(tier + 1);
        float most = MathF.Max(tone.R, MathF.Max(tone.G, tone.B));
        var colour = Color.Lerp(new(tone.R / most, tone.G / most, tone.B / most), Color.White, Pale);
        foreach (var image in tab.Element.GetComponentsInChildren<Image>(includeInactive: true))
            if (image.Sprite?.Name == "panel/tab") image.Color = colour with { A = 1 };
        return tab.Over(TierMark(tier), Alignment.LowerCenter, inset: 4);
    }

    private static Box TierMark(int tier)
    {
        var colour = Color.Lerp(Qel.Helpers.HeroHelper.GetHeroTierColor(tier + 1), Color.White, 0.3f);
        return new Box("tier").On("gauge-fill").Tint(colour with { A = 1 }).Width(64).Height(5);
    }

    private static Box Starred(Box tab, int count)
    {
        const float StarSize = 20;
        foreach (var text in tab.Element.GetComponentsInChildren<Text>(includeInactive: true)) text.Enabled = false;
        return tab.Over(
            Row(Several(out Image[] _, count, static (out star, _) => Picture(out star, "star", StarSize), "star"))
                .Flush()
                .On("amount")
                .Pad(7, 3)
                .Hug()
        );
    }

    /// <param name="mark">Puts a mark on a toggle.</param>
    private Box Section(string name, out List<Toggle> toggles, int count, Func<int, Words> words, Func<Box, int, Box>? mark = null) => Row([
        Label(name).Tint(Theme.Gold).Width(70),
        .. Several(
            out toggles,
            count,
            (out toggle, i) =>
            {
                var tab = Box.Tab(out toggle, name).Says(words(i)).OnChange(OnToggle).Height(54).Grow();
                return mark?.Invoke(tab, i) ?? tab;
            },
            name
        )]).Gap(8).On("inset").Pad(14, 10);

    private bool Shows(int bit) => ((int)info.viewType_ >> bit & 1) == 1;

    private void Place()
    {
        var screen = rectTransform_.Parent!.GetComponent<LayoutGroup>()!;
        // Where the pages are, which don't grow with a wide screen.
        float aside = (Math.Max(UIManager.ScreenWidth, PageWidth) - (float)PopupSize.Full) / 2;
        bool isCentred = info.anchorType_ is not (eTransformAnchor.BottomLeft or eTransformAnchor.BottomRight);
        screen.Padding = new(aside, aside, 20, isCentred ? 20 : AboveFoot);
        screen.ChildAlignment = info.anchorType_ switch
        {
            eTransformAnchor.BottomLeft => Alignment.LowerLeft,
            eTransformAnchor.BottomRight => Alignment.LowerRight,
            _ => Alignment.MiddleCenter,
        };
    }

    private void OnToggle(bool _)
    {
        for (int section = 0; section < Sections; section++)
            if (Ticked(section) != info.equipFilter_?.GetFilter(section)) SetFilter(section);
    }

    private int Ticked(int section) => toggles_[section].Index().Sum(static entry => entry.Item.IsOn ? 1 << entry.Index : 0);

    private void SetFilter(int section) => info.equipFilter_?.SetFilter(section, Ticked(section));
}
