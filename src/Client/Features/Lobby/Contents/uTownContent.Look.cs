using System.Numerics;
using Host;
using static Kit;

public partial class uTownContent : ILook
{
    private const float Rim = 5, Margin = 16, PrizeSize = 34, GrandPrizeSize = 50, LockSize = 22;
    private const int MostPrizes = 3;

    [Set] private CoverImage place_ = null!;
    [Set] private SceneObject condition_ = null!, prizes_ = null!;
    [Set] private List<Image> prizeIcons_ = [];

    /// <summary>How much of a menu this card fills.</summary>
    [Set] private bool isGrand_;

    Box ILook.Look()
    {
        var button = SceneObject.AddComponent<Button>();
        button.OnClick.Bind(this, nameof(OnClick));
        Theme.Paint(SceneObject, "panel/card").Color = Color.White;
        // The place fills the card, and the words lie at its dark foot.
        var picture = new SceneObject("place", SceneObject, ui: true);
        picture.Fill(SceneObject, Rim, Rim, Rim, Rim);
        place_ = picture.AddComponent<CoverImage>();
        place_.RaycastTarget = false;
        Looks.Dusk(picture, 120, 0.96f);
        Looks.Plate(SceneObject, "frame", "frame").Fill(SceneObject, 2, 2, 2, 2);

        var words = new SceneObject("words", SceneObject, ui: true);
        words.Fill(SceneObject, Margin, 12, Margin, 11);
        var column = words.AddComponent<ColumnLayout>();
        column.ChildAlignment = Alignment.LowerLeft;
        column.Spacing = 1;
        column.ExpandsHeight = false;
        column.ExpandsWidth = true;
        text_ = Write(words, "name", TextRole.Heading, 22);
        desc_ = Write(words, "description", TextRole.Note, 16);
        desc_.Color = Theme.Cream;
        condition_ = new SceneObject("condition", words, ui: true);
        var line = condition_.AddComponent<RowLayout>();
        line.ChildAlignment = Alignment.MiddleLeft;
        line.Spacing = 5;
        line.ExpandsWidth = false;
        line.ExpandsHeight = false;
        var closed = Looks.Icon(condition_, "lock", Theme.Icon("lock")).SceneObject.AddComponent<LayoutElement>();
        closed.MinWidth = LockSize;
        closed.PreferredWidth = LockSize;
        closed.MinHeight = LockSize;
        closed.PreferredHeight = LockSize;
        lockDesc_ = Write(condition_, "words", TextRole.Label, 16);
        lockDesc_.Color = Color.White;
        lockDesc_.SceneObject.AddComponent<LayoutElement>().FlexibleWidth = 1;

        var band = Looks.Plate(SceneObject, "hours", "pill");
        band.Put(SceneObject, Alignment.UpperLeft, 12, -12, 178, 30);
        var hours = Looks.Write(Text("text"), TextRole.Label, 15);
        hours.Fill(band, 8, 0, 8, 0);
        hours_ = band.AddComponent<uContentTimeDisplay>();
        (hours_.textTimeInform_, hours_.ground_) = (hours, band.GetComponent<Image>());
        band.SetActive(false);

        Widget(out status_).Element.Put(SceneObject, Alignment.UpperRight, -12, -12, 200, 28);

        prizes_ = Looks.Plate(SceneObject, "prizes", "pill");
        for (int i = 0; i < MostPrizes; i++) prizeIcons_.Add(Looks.Icon(prizes_, "prize", null));

        lockImage_ = new SceneObject("closed", SceneObject, ui: true);
        lockImage_.Fill(SceneObject);
        lockIcon_ = Looks.Icon(lockImage_, "not yet", Theme.Icon("hourglass"));
        lockIcon_.Put(lockImage_, Alignment.UpperLeft, 12, -12, 40, 40);
        SceneObject.AddComponent<UIPressEvent_ChageScale>();
        button.Look = StateLook.Tint;
        return PlaceOf(SceneObject).Width(276).Height(180);
    }

    /// <summary>What can be won there, each kind of thing once, the rarest piece of it.</summary>
    private void ShowPrizes()
    {
        var finds = ItemWays.FoundAt(contentTableID_).Take(MostPrizes).ToList();
        prizes_.SetActive(finds.Count > 0);
        float size = isGrand_ ? GrandPrizeSize : PrizeSize;
        prizes_.Put(
            SceneObject,
            Alignment.UpperLeft,
            12,
            -11,
            finds.Count * (size + 4) + 16,
            size + 8
        );
        foreach (var (i, icon) in prizeIcons_.Index())
        {
            icon.SceneObject.SetActive(i < finds.Count);
            if (i >= finds.Count) continue;
            icon.Put(prizes_, Alignment.MiddleLeft, 10 + i * (size + 4), 0, size, size);
            QelIcon.ShowItem(finds[i].Index, icon);
        }
    }

    /// <summary>Makes the card that leads a menu larger.</summary>
    internal void Enlarge()
    {
        isGrand_ = true;
        (text_!.FontSize, desc_!.FontSize, lockDesc_!.FontSize) = (34, 20, 19);
    }

    /// <summary>Turns the card to a content, with a picture of where it leads and what can be won there.</summary>
    internal void Show(int content, Sprite picture)
    {
        if (contentTableID_ == content && place_.Sprite is not null) return;
        (contentTableID_, isOpen_) = (content, false);
        (place_.Sprite, place_.Type) = (picture, ImageType.Simple);
        ShowPrizes();
        float belowPrizes = !prizes_.ActiveSelf ? -12 : isGrand_ ? -75 : -58;
        hours_!.Put(SceneObject, Alignment.UpperLeft, 12, belowPrizes, 196, 28);
    }

    private QelText Write(SceneObject words, string name, TextRole role, float size)
    {
        var text = Looks.Edge(Looks.Write(Text(name), role, size, Alignment.LowerLeft));
        text.Transform.SetParent(words.Transform, keepWorldPlace: false);
        return text;
    }

    private QelText Text(string name) => new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>();
}
