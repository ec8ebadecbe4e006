using System.Runtime.CompilerServices;
using Host;
using static Kit;

/// <summary>The lines of the pages of options: an icon, what the option does, and its controls at the right.</summary>
internal static class OptionRows
{
    public static Box Line(string icon, string option, params ReadOnlySpan<Box?> controls) =>
        Strip([Picture(icon), Label(option).Grow(), .. controls]).Height(62);

    public static Box Pair(string icon, out List<Toggle> toggles, [CallerArgumentExpression(nameof(toggles))] string option = "") =>
        Line(icon, option, SlidingSwitch.Of(out toggles, option));

    /// <summary>A higher one that also says what it changes.</summary>
    public static Box Explained(
        string icon,
        out List<Toggle> toggles,
        [CallerArgumentExpression(nameof(toggles))] string option = ""
    ) => Strip(
            Picture(icon, 62),
            Column(Label(option).Sized(Letters.Large), Note(option + "About").Sized(Letters.Body)).Tight().Left().Grow(),
            SlidingSwitch.Of(out toggles, option)
        )
        .Height(132);

    public static Box Choice(
        string icon,
        out List<Toggle> toggles,
        int count,
        [CallerArgumentExpression(nameof(toggles))] string option = ""
    ) => Line(icon, option, Tabs(out toggles, null, new Words[count], name: option).Width(116 * count));
}
