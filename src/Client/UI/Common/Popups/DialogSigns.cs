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

    public static string? Of(int text) => matters.GetValueOrDefault(text);

    /// <summary>In town the player's own hero asks, and waves to whoever goes. In a battle nobody has the time, and at the title there is
    /// nobody yet.</summary>
    public static Sprite? Asker(string? matter) =>
        SceneManager.instance is { current: eScene.battle } || Qel.Logics.User.IsUnknown ? null
        : IconAtlases.Presenting(Qel.Logics.User.instance.UserImage, matter == "door" ? "waving" : "telling");

    /// <summary>What the screens carry before their title; in battle, at the title and in the town there is none.</summary>
    public static Sprite OfScreen(bool isQuestion)
    {
        var (options, bar) = (UIManager.GetUI(eUIType.common_GameOption), UIManager.GetUI<uContentTopFrame>(eUIType.lobby_ContentTopFrame));
        if (options != null && options.IsOpen) return Theme.Icon("gear");
        if (bar != null && bar.IsOpen && bar.contentImage_.Sprite is { } place) return place;
        return Theme.Icon(SceneManager.instance is { current: eScene.battle } ? "sword" : isQuestion ? "question" : "bell");
    }
}
