/*
 * Turns four rows of toggles into four bit masks of an EquipFilter and back. OnOpenUI takes the
 * opener's info, and OnShowUI sets the toggles from its masks and hides the parts that its view
 * type leaves out. Each toggle then writes to the opener's filter at once, through OnToggle and
 * SetFilter. Confirming runs the opener's callback, saves the filter and closes; closing alone
 * saves nothing, but the masks already changed stay changed in that object.
 */
using System.Collections;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static FilterLooks;
using static Kit;

/// <summary>Which pieces are meant when many are chosen at once. It edits its opener's filter, and stores it on confirming.</summary>
[Template("uis/kor/common/equipfilter_popup"), Window(eUIType.common_EquipFilterPopup)]
public partial class uEquipFilter : UIBase, ILook
{
    /// <summary>The parts of the popup that are shown.</summary>
    [Flags]
    public enum ViewType
    {
        /// <summary>
        /// Each flag's bit is the place of its part in the array that Look builds, so the two
        /// orders must change together.
        /// </summary>
        EquipType = 1, Evolve = 2, Tier = 4, OptionType = 8, Bottom = 16, All = EquipType | Evolve | Tier | OptionType | Bottom,
    }

    private const float AboveFoot = 116;
    /// <summary>
    /// Sections counts only the rows of toggles; the buttons are a fifth part without a mask.
    /// </summary>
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
            Lane("kind", out equipTypeToggles_, 6, OnToggle, static i => $"kind{i}", static (tab, i) => Signed(tab, Picture(kinds[i]))),
            Lane("stars", out evolveToggles_, 6, OnToggle, static i => $"uHeroFilter.stars{i + 1}", static (tab, i) => Starred(tab, i + 1)),
            Lane("tier", out tierToggles_, 7, OnToggle, static i => FirstTierText + i, Tinted),
            Lane(
                "set",
                out optionTypeToggles_,
                6,
                OnToggle,
                static i => SetTexts + (int)SetAt(i),
                (tab, _) =>
                {
                    var sign = Picture(out var picture);
                    setSigns_.Add(picture);
                    return Signed(tab, sign);
                }
            ),
            Buttons(Button(OnRefresh).Neutral(), Button(OnRegister).Main()),
        ];
        // Keeps the order of the parts, since Shows tests the bit with the same index: tier is at
        // place 2 and has the flag 4.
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
        // Shifting brings the toggle's bit to the lowest place: mask 5 ticks places 0 and 2.
        // Without a filter the comparison with 1 is false and nothing is ticked.
        foreach (var (section, toggles) in toggles_.Index())
            foreach (var (bit, toggle) in toggles.Index()) toggle.SetSilently((info.equipFilter_?.GetFilter(section) >> bit & 1) == 1);
        Lay(rectTransform_, info.anchorType_, AboveFoot);
        if ((info.viewType_ & ViewType.All) != 0) UpdateEquipFilter.TempInstance.BroadCast();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnRefresh()
    {
        // Hidden sections keep their masks, as the player cannot see what would be cleared.
        foreach (int section in Enumerable.Range(0, Sections).Where(section => Shows(section) && info.equipFilter_ is not null))
        {
            foreach (var toggle in toggles_[section]) toggle.SetSilently(false);
            // The toggles were set silently, so the emptied mask is written here, once for the
            // section.
            SetFilter(section);
        }
    }

    public void OnRegister()
    {
        // The callback runs while the popup is still open and before the filter is saved; it can
        // already read the new masks from the shared filter.
        info.Callback?.Invoke();
        info.equipFilter_?.SaveFilter();
        OnClose();
    }

    public void OnClose() => UIManager.CloseUI(this);

    /// <summary>
    /// Searches for the option type whose filter number is the place plus one, so place 0 looks for
    /// number 1. First throws if no type has that number.
    /// </summary>
    private static OptionType SetAt(int place) =>
        Enum.GetValues<OptionType>().First(set => EquipFilter.GetOptionType(set) == place + 1);

    private bool Shows(int bit) => ((int)info.viewType_ >> bit & 1) == 1;

    private void OnToggle(bool _)
    {
        // The event does not say which toggle changed, so every section is compared with its mask
        // and only those that differ are written.
        for (int section = 0; section < Sections; section++)
            if (Ticked(section) != info.equipFilter_?.GetFilter(section)) SetFilter(section);
    }

    /// <summary>
    /// Adds one bit for each ticked place: places 0 and 2 give 1 + 4 = 5.
    /// </summary>
    private int Ticked(int section) => toggles_[section].Index().Sum(static entry => entry.Item.IsOn ? 1 << entry.Index : 0);

    private void SetFilter(int section) => info.equipFilter_?.SetFilter(section, Ticked(section));
}
