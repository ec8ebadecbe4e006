using System.Numerics;
using Host;

// The golden button: large letters, and at their left a picture of what is done or paid.
public static partial class Kit
{
    private const float LeastLetters = 19, MostLetters = 30, LettersShare = 0.52f, PictureShare = 0.66f, PriceShare = 0.86f;

    /// <summary>Beyond the first a button is only as wide as the second, or its words would be lost on it.</summary>
    private const float TooWide = 480, WideEnough = 420;

    /// <summary>Where letters would have less than this share of their size, they stand alone.</summary>
    private const float LeastBesidePicture = 0.8f;

    /// <summary>The windows where pieces of equipment grow.</summary>
    private const string Smithy = "uEquipment_";

    /// <summary>What words in the name of an operation are drawn as; the first that is found counts.</summary>
    private static readonly (string Deed, string Drawing)[] deeds =
    [
        ("Summon", "book"),
        ("Gacha", "book"),
        ("Skill", "book"),
        ("Mastery", "book"),
        ("Learn", "book"),
        ("BookClick", "book"),
        ("RegisterComment", "pencil"),
        ("ChangeNick", "pencil"),
        ("Search", "search"),
        ("Invite", "mail"),
        ("ReceiveAll", "mail"),
        ("OnReceivePaid", "coin"),
        ("Receive", "gift"),
        ("Reward", "gift"),
        ("Claim", "gift"),
        ("Give", "gift"),
        ("Redeem", "gift"),
        ("Purchase", "coin"),
        ("OnBuy", "coin"),
        ("Sell", "coin"),
        ("Donation", "coin"),
        ("RegistItem", "shop"),
        ("RegistMatching", "flag"),
        ("Guild", "flag"),
        ("Attendance", "calendar"),
        ("Match", "friends"),
        ("CreateRaid", "gate"),
        ("OnEnter", "gate"),
        ("GameStart", "sword"),
        ("BattleStart", "sword"),
        ("OnStart", "sword"),
        ("OnReady", "sword"),
        ("Subjugation", "sword"),
        ("EquipClick", "sword"),
        ("HeroClick", "helmet"),
        ("RelationShip", "heart"),
        ("OnEquip", "shield"),
        ("OnClick_Mount", "shield"),
        ("UnSeal", "key"),
        ("UnPack", "key"),
        ("Transfer", "key"),
        ("Wardrobe", "hat"),
        ("UseItem", "hand"),
        ("CostumeUse", "hat"),
        ("Retry", "auto"),
        ("Reset", "auto"),
        ("AutoAdd", "auto"),
        ("Exchange", "auto"),
        ("Reforge", "hammer"),
        ("Disassemble", "hammer"),
        ("Excute", "hammer"),
        ("Mix", "potion"),
        ("LevelUp", "potion"),
        ("Upgrade", "crown"),
        ("Raise", "crown"),
        ("Evolve", "crystal"),
        ("Transcend", "crystal"),
        ("Awake", "crystal"),
        ("Combine", "star"),
        ("Dice", "dice"),
        ("Roulette", "wheel"),
        ("GoTo", "map"),
        ("shortCut", "map"),
        ("OnNext", "map"),
        ("ClickStart", "play"),
        ("skip", "play"),
        ("Confirm", "check"),
        ("Cinfirm", "check"),
        ("Accept", "check"),
        ("Apply", "check"),
        ("OnClose", "check"),
        ("closeBtn", "check"),
        ("Verify", "check"),
        ("OnYes", "check"),
        ("BGClick", "check"),
        ("Register", "check"),
        ("ChangeDiff", "check"),
        ("Immediately", "check"),
    ];

    private static Box Lettered(this Box button)
    {
        string window = Box.Owner.Name;
        return button.Suits(size => ShowDeed(button.Element, window, size));
    }

    private static void ShowDeed(SceneObject button, string window, Vector2 size)
    {
        if (button.Transform.Find("text") is not { } place || place.GetComponent<Text>() is not { } text) return;
        float letters = Math.Clamp(size.Y * LettersShare, LeastLetters, MostLetters), picture = size.Y * PictureShare;
        (text.FontSize, text.KeepsLine) = (letters, true);
        if (button.Transform.Find(PriceName) is { } price)
        {
            price.GetComponentInChildren<Text>(includeInactive: true)!.FontSize = letters * PriceShare;
            Resize(price.GetChild(0).GetComponent<Image>(), picture * PriceShare);
        }
        var pictures = PicturesOn(button).ToList();
        foreach (var known in pictures) Resize(known, picture);
        if (pictures.Count == 0 && HasRoom(button, text, size.X, picture)) AddPicture(button, window, text, picture);
        if (size.X > TooWide) Narrow(button);
    }

    /// <summary>That of its deed or of a currency, if it has one.</summary>
    private static IEnumerable<Image> PicturesOn(SceneObject button) =>
        from child in button.Transform.Children.ToArray()
        where child.Name != PriceName && child.GetComponent<LayoutElement>() is { IgnoresLayout: false }
        select child.GetComponent<Image>() into drawing
        where drawing != null
        select drawing;

    private static bool HasRoom(SceneObject button, Text text, float width, float picture)
    {
        var wish = button.GetComponent<LayoutElement>();
        bool grows = wish == null || wish!.PreferredWidth <= 0 && wish.FlexibleWidth <= 0;
        return grows || text.PreferredWidth * LeastBesidePicture <= width - picture - 40;
    }

    private static void AddPicture(SceneObject button, string window, Text text, float size)
    {
        string? drawing = window.StartsWith(Smithy, StringComparison.Ordinal) ? "hammer"
            : deeds.FirstOrDefault(deed => button.Name.Contains(deed.Deed, StringComparison.Ordinal)).Drawing;
        if (drawing is null) return;
        if (drawing == "coin" && button.Transform.Find(PriceName) != null) return;
        var picture = Looks.Icon(button, "deed", Theme.Icon(drawing));
        picture.SceneObject.AddComponent<LayoutElement>();
        picture.Transform.SiblingIndex = text.Transform.SiblingIndex;
        Resize(picture, size);
    }

    private static void Resize(Image? drawing, float size)
    {
        if (drawing == null || drawing!.GetComponent<LayoutElement>() is not { } wish) return;
        wish.MinWidth = wish.PreferredWidth = wish.MinHeight = wish.PreferredHeight = size;
    }

    private static void Narrow(SceneObject button)
    {
        if (button.Transform.Parent is not { } holder || holder.GetComponent<LinearLayout>() is not { } around) return;
        var wish = button.GetComponent<LayoutElement>()!;
        (wish.PreferredWidth, wish.FlexibleWidth) = (WideEnough, 0);
        if (around is RowLayout) around.ChildAlignment = Alignment.MiddleCenter;
    }
}
