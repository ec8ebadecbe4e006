using Host;
using static Kit;

public partial class uPopupCommon : ILook
{
    private const float CrestSize = 124, SignSize = 78, AskerWidth = 214, AskerHeight = 342, PaperRim = 14;

    public uPopupCommon() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        (contentsList_, buttonList_) = (new SceneObject[MaxIndex], new SceneObject[ButtonMax]);
        var sheet = Popup((PopupSize)frameWidth_, Title(out title_), null,
            Column(Space(), Layers().As(out contentsRectTransform_), Space()).Flush().Grow().As(out contentsList_[ContentsIndex]),
            Row(
                    Crest(out sign_, CrestSize).As(out crest_),
                    Asker().As(out asker_),
                    Column(
                            Space(),
                            Value(out desc_).Center().Inked().As(out contentsList_[DescIndex]),
                            Row(Row(Picture(out costIcon_, size: 42), Heading(out costValue_).Tint(Theme.Cream)).On("pill").Pad(24, 6)
                                    .Hug())
                                .Center()
                                .As(out contentsList_[CoinIndex]),
                            Space()
                        )
                        .Grow()
                )
                .Gap(18)
                .On("paper")
                .Pad(22, PaperRim)
                .Grow()
                .As(out paper_),
            Buttons(
                Button(OnCancel, out cancleLabel_).Neutral().As(out buttonList_[CancleIndex]),
                Button(OnConfirm, out confirmLabel_).Main().As(out buttonList_[ConfirmIndex])
            ))
            .As(out frameRectTransform_).As(out PopIn entrance);
        sheet.Least = new(0, frameHeight_);
        // ShowPopup plays it, also when the window was open.
        entrance.sound = default;
        contentsList_[TiTleIndex] = RibbonOf(title_);
        scene_ = Scenery(paper_.SceneObject);
        DrawRibbonLast(sheet.Element);
        return sheet;
    }

    /// <summary>A high hat reaches up behind the title, not over it.</summary>
    private static void DrawRibbonLast(SceneObject sheet)
    {
        sheet.GetComponent<ColumnLayout>()!.Reversed = true;
        foreach (var part in sheet.Transform.Children.ToArray()) part.SetAsFirstSibling();
        sheet.Transform.Find("lining")!.SetAsFirstSibling();
    }

    /// <summary>The place where a hero asks; it ends before the words, which stand on clean paper.</summary>
    private static CoverImage Scenery(SceneObject paper)
    {
        const float Rim = 4, Share = 0.5f;
        var layer = new SceneObject("scene", paper, ui: true);
        layer.Rect.Fill(Rim);
        layer.Rect.AnchorMax = new(Share, 1);
        layer.AddComponent<LayoutElement>().IgnoresLayout = true;
        layer.Transform.SiblingIndex = 0;
        var scene = layer.AddComponent<CoverImage>();
        Looks.ShowPlace(scene, "meadow_office", Looks.Undimmed);
        scene.RaycastTarget = false;
        layer.AddComponent<FadesToRight>();
        return scene;
    }

    /// <summary>Who asks stands behind the paper's lower edge and reaches over the frame. What it is about he holds himself, or else
    /// it is on a medal at his side.</summary>
    private Box Asker()
    {
        const float Medal = CrestSize * 0.5f, Aside = 24;
        var asker = Place(
            Picture(out figure_).At(Alignment.LowerCenter, -Aside, -PaperRim, AskerHeight * 704 / 512, AskerHeight),
            Crest(out topic_, Medal).As(out medal_).At(Alignment.LowerRight, 0, 0, Medal, Medal)
        );
        (asker.Stretches, asker.Least) = (true, new(AskerWidth, CrestSize));
        return asker.Width(AskerWidth);
    }

    /// <summary>What the dialog is about, on a medal beside its words.</summary>
    private static Box Crest(out Image sign, float size) =>
        Place(
                Picture("disc", size).At(Alignment.MiddleCenter, 0, 0, size, size),
                Picture(out sign).At(Alignment.MiddleCenter, 0, 0, size * SignSize / CrestSize, size * SignSize / CrestSize)
            )
            .Width(size)
            .Height(size);
}
