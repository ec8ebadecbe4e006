using System.Numerics;
using Host;

// The golden button: large letters, and at their left a picture of what is done or paid.
public static partial class Kit
{
    private const float LeastLetters = 19, MostLetters = 30, LettersShare = 0.52f, PictureShare = 0.66f;
    private const float PriceShare = 0.86f, PriceIconShare = 0.72f;
    private const float TightLetters = 21, Highest = 72;

    /// <summary>Beyond the first a button is only as wide as the second, or its words would be lost on it.</summary>
    private const float TooWide = 480, WideEnough = 420;

    /// <summary>Letters that would keep less than this share of their size beside a picture stand alone.</summary>
    private const float LeastBesidePicture = 0.75f;

    /// <summary>A narrower button stands beside others that take turns with it.</summary>
    private const float OneOfSeveral = 100;

    /// <summary>The windows where pieces of equipment grow.</summary>
    private const string Smithy = "uEquipment_";

    /// <summary>The drawing for what a button does, by words in the name of its operation; the first that is found counts.</summary>
    private static readonly (string Drawing, string[] Words)[] actionPictures =
    [
        ("book", ["Summon", "Gacha", "Skill", "Mastery", "Learn"]),
        ("pencil", ["RegisterComment", "ChangeNick"]),
        ("search", ["Search"]),
        ("mail", ["Invite", "ReceiveAll"]),
        ("coin", ["Purchase", "OnBuy", "Sell", "Donation", "Paid"]),
        ("gift", ["Receive", "Reward", "Claim", "Give"]),
        ("book", ["Buy"]),
        ("flag", ["Guild", "RegistMatching"]),
        ("check", ["OnRegister"]),
        ("shop", ["OnRegist"]),
        ("friends", ["Match"]),
        ("gate", ["CreateRaid", "OnEnter"]),
        ("sword", ["GameStart", "BattleStart", "OnStart", "OnReady", "Subjugation", "EquipClick"]),
        ("helmet", ["HeroClick"]),
        ("heart", ["RelationShip"]),
        ("shield", ["OnEquip", "Mount"]),
        ("key", ["UnSeal", "UnPack", "Transfer"]),
        ("hat", ["Wardrobe", "CostumeUse"]),
        ("hand", ["UseItem"]),
        ("auto", ["Retry", "Reset", "AutoAdd", "Exchange"]),
        ("hammer", ["Disassemble", "Excute"]),
        ("potion", ["Mix", "LevelUp"]),
        ("crown", ["Upgrade", "Raise"]),
        ("crystal", ["Evolve", "Transcend", "Awake"]),
        ("star", ["Combine"]),
        ("dice", ["Dice"]),
        ("wheel", ["Roulette"]),
        ("map", ["GoTo", "shortCut", "OnNext"]),
        ("play", ["ClickStart", "skip"]),
        ("check", ["Confirm", "Cinfirm", "Accept", "Accpet", "Apply", "Close", "close", "Verify", "OnYes", "BGClick", "Diff", "Goto"]),
    ];

    private static Box WithActionPicture(this Box button)
    {
        string window = Box.Owner.Name;
        return button.Suits(size => ShowActionPicture(button.Element, window, size));
    }

    private static void ShowActionPicture(SceneObject button, string window, Vector2 size)
    {
        if (button.Transform.Find("text") is not { } place || place.GetComponent<Text>() is not { } text) return;
        // A button that isn't the main one of its window may have got another colour since.
        if (button.GetComponent<Image>()!.Sprite?.Name is not ("panel/amber" or "panel/danger")) return;
        // One that is as wide as its words may have little room; squeezed letters would make it ever higher.
        var wish = button.GetComponent<LayoutElement>();
        bool isTight = Hugs(wish) && button.Transform.Find(PriceName) != null;
        float high = wish != null && wish.MinHeight > 0 ? MathF.Min(size.Y, wish.MinHeight) : MathF.Min(size.Y, Highest);
        float letters = Math.Clamp(high * LettersShare, LeastLetters, isTight ? TightLetters : MostLetters), picture = high * PictureShare;
        (text.FontSize, text.KeepsLine) = (letters, true);
        if (button.Transform.Find(PriceName) is { } price)
        {
            price.GetComponentInChildren<Text>(includeInactive: true)!.FontSize = letters * PriceShare;
            if (!isTight) Resize(price.GetChild(0).GetComponent<Image>(), picture * PriceIconShare);
        }
        var pictures = PicturesOn(button).ToList();
        foreach (var known in pictures) Resize(known, picture);
        if (pictures.Count == 0 && !isTight && HasRoom(button, text, size.X, picture)) AddPicture(button, window, text, picture);
        if (size.X > TooWide) Narrow(button);
    }

    /// <summary>Alone or one of a pair, a button of another colour has letters as large as the golden one.</summary>
    private static void WithLargeLetters(this Box button)
    {
        var element = button.Element;
        button.Suits(size =>
        {
            if (element.Transform.Find("text") is not { } place || place.GetComponent<Text>() is not { } text) return;
            if (element.GetComponent<Image>() is not { Sprite.Name: not ("panel/amber" or "panel/state") }) return;
            if (element.Transform.Find(PriceName) != null) return;
            (text.FontSize, text.KeepsLine) = (Math.Clamp(LettersShare * MathF.Min(size.Y, Highest), LeastLetters, MostLetters), true);
        });
    }

    /// <summary>The picture of what the button does, or of a currency, if it has one.</summary>
    private static IEnumerable<Image> PicturesOn(SceneObject button) =>
        from child in button.Transform.Children.ToArray()
        where child.Name != PriceName && child.GetComponent<LayoutElement>() is { IgnoresLayout: false }
        select child.GetComponent<Image>() into drawing
        where drawing != null
        select drawing;

    private static bool Hugs(LayoutElement? wish) => wish == null || wish!.PreferredWidth <= 0 && wish.FlexibleWidth <= 0;

    private static bool HasRoom(SceneObject button, Text text, float width, float picture) =>
        Hugs(button.GetComponent<LayoutElement>())
        || width < OneOfSeveral
        || text.PreferredWidth * LeastBesidePicture <= width - picture - 40;

    private static void AddPicture(SceneObject button, string window, Text text, float size)
    {
        string? drawing = window.StartsWith(Smithy, StringComparison.Ordinal)
            ? "hammer"
            : actionPictures.FirstOrDefault(deed => deed.Words.Any(word => button.Name.Contains(word, StringComparison.Ordinal))).Drawing;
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
