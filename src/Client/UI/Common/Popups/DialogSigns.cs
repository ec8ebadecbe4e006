using Host;
using Qel.Scene;

/// <summary>The drawing on a dialog says what it is about: the matter of its question, else its price, else the screen that asks.</summary>
internal static class DialogSigns
{
    private static readonly Dictionary<int, string> matters = new()
    {
        [Texts.LogOutQuestion] = "door", [Texts.OutOfEnergy] = "bolt", [Texts.GoldFullQuestion] = "coin",
        [Texts.UnsealQuestion] = "lock", [Texts.UnsealToSellQuestion] = "lock", [Texts.LockedPieceQuestion] = "lock",
        [Texts.TopStoneQuestion] = "rune", [Texts.MythicQuestion] = "star", [Texts.BeingRepaired] = "hammer",
    };

    /// <summary>What the hero who asks holds in one hand.</summary>
    private static readonly Dictionary<string, string> handy = new() { ["door"] = "key", ["lock"] = "key", ["hammer"] = "hammer" };

    /// <summary>What he brings in both, in the vessel in which it lies.</summary>
    private static readonly Dictionary<string, string> goods = new()
    {
        ["bolt"] = "bowl_bolt_sky", ["coin"] = "chest_coin", ["rune"] = "chest_rune",
    };

    /// <summary>Money that he can bring in a chest.</summary>
    private static readonly string[] treasures = ["gem", "coin", "medal"];

    /// <summary>What a note says is missing.</summary>
    private static readonly Dictionary<int, string> lacks = new()
    {
        [1049] = "coin", [1202] = "coin", [1901] = "coin", [3041] = "coin", [1203] = "gem", [3011] = "gem",
    };

    public static string? Of(int text) => matters.GetValueOrDefault(text);

    /// <summary>Before the words of a note that fades.</summary>
    public static Sprite? OfNote(int text) => Theme.Icon(lacks.GetValueOrDefault(text) ?? Of(text) ?? "bell");

    /// <summary>In town the player's own hero asks, and brings what it is about. In a battle nobody has the time, and at the title there is
    /// nobody yet.</summary>
    /// <param name="price">The icon of what it costs; empty for what is free.</param>
    /// <param name="bringsIt">The hero has the thing itself, so that no sign need tell it.</param>
    public static Sprite? Asker(string? matter, string price, out bool bringsIt)
    {
        bringsIt = true;
        if (SceneManager.instance is { current: eScene.battle } || Qel.Logics.User.IsUnknown) return null;
        string? inHand = handy.GetValueOrDefault(matter ?? ""), inBoth = goods.GetValueOrDefault(matter ?? "");
        if (matter is null && treasures.Contains(price.Split('_')[0])) inBoth = "chest_" + price;
        bringsIt = (inHand ?? inBoth) is not null;
        string pose = inBoth is not null ? "bringing" : bringsIt ? "greeting" : "telling";
        string model = IconAtlases.ModelOf($"{Qel.Logics.User.instance.UserImage}");
        return PictureKinds.Presenter.Of(pose, $"{model}?carries={inHand ?? inBoth ?? "none"}");
    }

    /// <summary>What the screens carry before their title; in battle, at the title and in the town there is none.</summary>
    public static Sprite OfScreen(bool isQuestion)
    {
        var (options, bar) = (UIManager.GetUI(eUIType.common_GameOption), UIManager.GetUI<uContentTopFrame>(eUIType.lobby_ContentTopFrame));
        if (options != null && options.IsOpen) return Theme.Icon("gear");
        if (bar != null && bar.IsOpen && bar.contentImage_.Sprite is { } place) return place;
        return Theme.Icon(SceneManager.instance is { current: eScene.battle } ? "sword" : isQuestion ? "question" : "bell");
    }
}
