/*
 * Sorts elements by patterns in their names: what kind an unexplained object is, which role a text
 * has and which tone or arrow a button gets. Many names fit several patterns, so the methods ask
 * them in a fixed order and the first match decides. A word added to one pattern can therefore
 * take names away from those asked later. Most patterns match anywhere in a name and ignore case.
 */
using System.Text.RegularExpressions;

namespace Host;

/// <summary>What the names in window classes say about their elements.</summary>
internal static partial class NameRules
{
    /// <summary>
    /// "close" counts anywhere, but "back" and "exit" only as nearly the whole name: "btnBack_"
    /// matches, "background" doesn't.
    /// </summary>
    [GeneratedRegex(@"close|(?i:^(on|btn|button)?_?(back|exit))(Button|Btn)?_?$", RegexOptions.IgnoreCase)]
    private static partial Regex Close();

    /// <summary>
    /// Bound at both ends: "txtTitle_" is a title, while "subTitle" isn't and becomes a heading in
    /// RoleOf.
    /// </summary>
    [GeneratedRegex(@"^(text|label|txt)?_?(main)?title(text|label)?_?$", RegexOptions.IgnoreCase)]
    private static partial Regex Title();

    /// <summary>
    /// The last choice minds case, so that "noItems" matches but "notice" doesn't.
    /// </summary>
    [GeneratedRegex(@"empty|nodata|notfound|(?-i:[nN]o[A-Z])", RegexOptions.IgnoreCase)]
    private static partial Regex Notice();

    /// <summary>
    /// The conditions around "max" keep out words such as "maximum".
    /// </summary>
    [GeneratedRegex(@"new|lock|check|red_?dot|noti|alarm|alram|complete|select|focus|mark|badge|tag|seal|(?<!for)max(?!im)|event|sale|free|dim|cover|unable|disable", RegexOptions.IgnoreCase)]
    private static partial Regex Mark();

    [GeneratedRegex(@"pos(ition)?_?\d*$|trans(form)?_?$|parent|root|point|slot|holder|anchor|spot", RegexOptions.IgnoreCase)]
    private static partial Regex Holder();

    [GeneratedRegex(@"panel|frame|group|layout|contents?|area|page|menu|info|window|popup|board", RegexOptions.IgnoreCase)]
    private static partial Regex Panel();

    [GeneratedRegex(@"desc|message|notice|story|explain|content|guide|comment|detail|help", RegexOptions.IgnoreCase)]
    private static partial Regex Long();

    [GeneratedRegex(@"time|remain|sub|note|hint|type|limit|condition|date", RegexOptions.IgnoreCase)]
    private static partial Regex Note();

    [GeneratedRegex(@"name|title|head|nick", RegexOptions.IgnoreCase)]
    private static partial Regex Heading();

    [GeneratedRegex(@"confirm|ok$|receive|recieve|start|enter|entry|buy|purchase|accept|save|apply|battle|summon|upgrade|levelup|equip$|join|send|register", RegexOptions.IgnoreCase)]
    private static partial Regex MainDeed();

    [GeneratedRegex(@"cancel|cancle|reset|prev|next|left|right|filter|sort|info|detail|help|record|rank|list", RegexOptions.IgnoreCase)]
    private static partial Regex SideDeed();

    [GeneratedRegex(@"delete|remove|destroy|leave|expel|giveup|dismiss|withdraw|disassemble|sell", RegexOptions.IgnoreCase)]
    private static partial Regex Danger();

    /// <summary>
    /// Matched against the caption made from the name, not the name itself. The word must begin the
    /// caption and end there, so "nextstage" doesn't count.
    /// </summary>
    [GeneratedRegex(@"^(prev|next|left|right|plus|minus|up|down|min|max)\b", RegexOptions.IgnoreCase)]
    private static partial Regex Step();

    [GeneratedRegex(@"slot|equip|skill|item|card|icon|hero|reward", RegexOptions.IgnoreCase)]
    private static partial Regex Slot();

    /// <summary>A place that looks better with an empty frame than with nothing.</summary>
    public static bool IsSlot(string name) => Slot().IsMatch(name);

    /// <summary>An object that no component explains.</summary>
    public static PartKind KindOf(string name, bool isPlace) =>
        Notice().IsMatch(name) ? PartKind.Notice
        : isPlace && !Mark().IsMatch(name) || Holder().IsMatch(name) ? PartKind.Holder
        : Mark().IsMatch(name) ? PartKind.Mark
        : Panel().IsMatch(name) ? PartKind.Panel
        : isPlace ? PartKind.Holder : PartKind.Mark;

    public static bool IsClose(string name) => Close().IsMatch(name);
    public static bool IsTitle(Part p) => p.Kind == PartKind.Text && Title().IsMatch(p.Name);
    /// <summary>
    /// Also steers the layout: Flow reckons 64 for the height of such a text and gives it a line of
    /// its own.
    /// </summary>
    public static bool IsLong(Part p) => p.Kind == PartKind.Text && Long().IsMatch(p.Name);

    /// <summary>Buttons that only step through something are square and show an arrow.</summary>
    public static string? StepIcon(string name) => Step().Match(Captions.FromName(name)) is not { Success: true } word ? null
        : word.Value.ToLowerInvariant() switch
        {
            "prev" or "left" => "back",
            "next" or "right" => "next",
            "minus" or "down" or "min" => "minus",
            _ => "plus",
        };

    /// <summary>
    /// Long texts come before headings, so "titleDesc" is a note; headings come before the note
    /// words, so "timeTitle" is a heading.
    /// </summary>
    public static TextRole RoleOf(Part p) =>
        IsTitle(p) ? TextRole.Title
        : IsLong(p) ? TextRole.Note
        : Heading().IsMatch(p.Name) ? TextRole.Heading
        : Note().IsMatch(p.Name) ? TextRole.Note
        : TextRole.Label;

    /// <summary>
    /// Danger is asked first, so "removeConfirm" is a danger although "confirm" is a main deed.
    /// Side deeds come before main ones: "enterInfo" is neutral.
    /// </summary>
    public static ButtonTone ToneOf(string name) =>
        Danger().IsMatch(name) ? ButtonTone.Danger : SideDeed().IsMatch(name) ? ButtonTone.Neutral : MainDeed().IsMatch(name) ? ButtonTone.Main : ButtonTone.Second;

    /// <summary>The bare word for an icon: "heroTypeIcon_" is "herotype".</summary>
    public static string Stem(string name) => Captions.FromName(name).Replace(" ", "").ToLowerInvariant();
}
