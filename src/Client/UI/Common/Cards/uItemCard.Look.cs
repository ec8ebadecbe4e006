using Host;

// What the templates have, from the back to the front.
public partial class uItemCard : ILook
{
    private const float SmallSize = 112, LargeWidth = 176, LargeHeight = 236, Star = 18;
    private const float OneLine = 20, TwoLines = 36, DrawnStars = 0.85f, NameBand = 60, HigherHead = 5;

    [Set] private SceneObject face = null!;
    [Set] private Image? tick_;
    [Set] private Image? nameBand_;

    private bool IsSmall => eIconSize_ == Size.Small;

    Box ILook.Look()
    {
        eIconSize_ = Name switch
        {
            "item_card_medium_new" => Size.Medium,
            "item_card_large_new" => Size.Large,
            "item_card_herobook_new" => Size.HeroBook,
            "item_card_medium_viewer" => Size.Viewer,
            "item_card_gacha" => Size.Gacha,
            "item_card_gacha_reverse" => Size.GachaReverse,
            _ => Size.Small,
        };
        frameTrans = SceneObject.Rect;
        face = new SceneObject("face", SceneObject, ui: true);
        face.Put(SceneObject, Alignment.MiddleCenter, 0, 0, IsSmall ? SmallSize : LargeWidth, IsSmall ? SmallSize : LargeHeight);
        SceneObject.AddComponent<FitsInside>().Hold(face);
        DesignPicture();
        DesignSigns();
        DesignMarks();
        DesignTags();
        DesignStates();
        SceneObject.AddComponent<Image>().Color = Color.Clear;
        var button = SceneObject.AddComponent<Button>();
        button.OnClick.Bind(this, nameof(OnClick));
        (button.Look, button.TargetGraphic) = (StateLook.Tint, imgTierFrame_);
        return Kit.PlaceOf(SceneObject).Width(face.Rect.Width).Height(face.Rect.Height);
    }

    private void DesignPicture()
    {
        frameImageObject_ = new() { frameBg_ = Panel(nameof(FrameImageObjects.frameBg_), "tier1") };
        if (!IsSmall)
        {
            var ground = Make<Image>("gradient");
            ground.Fill(face, 5, 5, 5, 5);
            ground.RaycastTarget = false;
            imgGradient_ = ground.SceneObject.AddComponent<ImageGradient>();
        }
        DesignLight();
        imgPortrait_ = Picture(nameof(imgPortrait_));
        imgPictogram_ = Picture(nameof(imgPictogram_));
        imgPortrait_.Enabled = imgPictogram_.Enabled = false;
        imgPictogram_.Put(face, Alignment.LowerRight, -10, 26, 34, 34);
        FitPortrait(isHead: true);

        bottomObject = new SceneObject(nameof(bottomObject), face, ui: true);
        bottomObject.Fill(face);
        imgTierBg_ = Make<Image>(nameof(imgTierBg_));
        imgTierBg_.Put(face, Alignment.LowerCenter, 0, 6, IsSmall ? SmallSize - 12 : LargeWidth - 12, IsSmall ? 40 : 132);
        imgTierBg_.Color = Theme.Ink with { A = 0 };
        imgTierBg_.LowerColor = Theme.Ink with { A = 0.9f };
        imgTierBg_.RaycastTarget = false;
        DesignAmountGround();
        if (IsSmall) DesignUpgradeGround();
        // Drawn heroes show as much of themselves as they can.
        bool isDrawn = eIconSize_ == Size.Gacha;
        if (isDrawn) DesignNameBand();
        imgTierFrame_ = Panel(nameof(imgTierFrame_), "tier1-frame");
        bottomObject.Transform.SetAsLastSibling();
        buffFrame_ = Panel(nameof(buffFrame_), "pill").SceneObject;
        buffFrame_.Transform.SiblingIndex = 1;
        buffFrame_.SetActive(false);

        float stars = isDrawn ? 58 : 60;
        if (IsSmall) DesignStarGround();
        imgStars_ = Make<Image>(nameof(imgStars_));
        imgStars_.Put(bottomObject, Alignment.LowerCenter, 0, stars, 0, Star);
        if (isDrawn) imgStars_.Transform.LocalScale = new(DrawnStars);
        (imgStars_.Sprite, imgStars_.Type, imgStars_.RaycastTarget) = (new Sprite("panel/star", new(Star)), ImageType.Tiled, false);
        (transcendStarGrid_, transcendStarObj_) = StarRow(nameof(transcendStarGrid_), "icons/tier/violet_star", stars);
        (limitTranscendStarGrid_, limitTranscendStarObj_) = StarRow(nameof(limitTranscendStarGrid_), "icons/tier/red_star", stars);
        if (IsSmall) DesignStarSum();
    }

    /// <summary>Solid ground for the words, with the stars on its edge.</summary>
    private void DesignNameBand()
    {
        nameBand_ = Make<Image>(nameof(nameBand_));
        nameBand_.Put(face, Alignment.LowerCenter, 0, 6, LargeWidth - 12, NameBand);
        (nameBand_.Color, nameBand_.RaycastTarget) = (Theme.Ink with { A = 0.86f }, false);
        var line = new SceneObject("edge", nameBand_.SceneObject, ui: true).AddComponent<Image>();
        line.Put(nameBand_.SceneObject, Alignment.UpperCenter, 0, 0, LargeWidth - 12, 2);
        (line.Color, line.RaycastTarget) = (Theme.Gold with { A = 0.7f }, false);
    }

    private void DesignSigns()
    {
        float mark = IsSmall ? 32 : 42;
        if (IsSmall)
        {
            classDisc_ = Looks.Icon(face, nameof(classDisc_), "panel/mark");
            classDisc_.Enabled = false;
        }
        imgIconType_ = Picture(nameof(imgIconType_));
        imgIconType_.Put(face, Alignment.UpperLeft, SignEdge, -SignEdge, mark, mark);
        // The mark is shown and hidden with what is around it.
        var option = new SceneObject("option", face, ui: true);
        PlaceOption(option.Rect, isAlone: false);
        imgIconOptionType_ = Picture(nameof(imgIconOptionType_));
        imgIconOptionType_.Fill(option);

        textLevel_ = Text(nameof(textLevel_), face, IsSmall ? SmallestFoot : 24, Alignment.MiddleRight);
        textLevel_.Put(face, Alignment.UpperRight, -9, -7, 80, 24);
        textCount_ = Text(nameof(textCount_), face, 21, Alignment.MiddleRight);
        textCount_.Put(face, Alignment.LowerRight, -9, 24, 94, 24);
        if (IsSmall) (textCount_.Color, textCount_.Alignment, textCount_.BestFit) = (Color.White, Alignment.MiddleCenter, true);
        probText_ = Text(nameof(probText_), face, 21, Alignment.MiddleCenter);
        probText_.Put(face, Alignment.LowerCenter, 0, 7, 96, 24);
        if (IsSmall) return;
        textNickName_ = Text(nameof(textNickName_), face, 14, Alignment.LowerCenter);
        textNickName_.Put(face, Alignment.LowerCenter, 0, 39, LargeWidth - 26, TwoLines);
        (textNickName_.Color, textNickName_.Wraps, textNickName_.LineSpacing) = (Theme.Gold, true, eIconSize_ == Size.Gacha ? 1.08f : 0.9f);
        textName_ = Text(nameof(textName_), face, 21, Alignment.MiddleCenter);
        textName_.Put(face, Alignment.LowerCenter, 0, 12, LargeWidth - 32, 26);
        equipName_ = Text(nameof(equipName_), face, 18, Alignment.MiddleCenter);
        equipName_.Put(face, Alignment.LowerCenter, 0, 12, LargeWidth - 32, 26);
    }

    private void DesignMarks()
    {
        rankObject = Mark(nameof(rankObject), null, out imgRank_);
        setStatus = new()
        {
            objectLeader = Mark(nameof(StatusObjects.objectLeader), "crown", out _),
            objectParty = Mark(nameof(StatusObjects.objectParty), "flag", out _),
            objectLock = Mark(nameof(StatusObjects.objectLock), "lock", out _),
            objectCreature = Mark(nameof(StatusObjects.objectCreature), "claw", out _),
        };
        objectEquip = Mark(nameof(objectEquip), "sword", out _);
        heroBuffObj_ = Mark(nameof(heroBuffObj_), "up", out _);
        var seal = Mark("sealed", "mail", out _);
        objectLearningBook = Sign(nameof(objectLearningBook), "book", face);
        objectLearningBook.Put(face, Alignment.LowerRight, -4, 6, 44, 44);

        sealToggleBg = new SceneObject(nameof(sealToggleBg), face, ui: true).AddComponent<ToggleBG>();
        sealToggleBg.toggleObjArray_ = [seal];
        marks_ =
        [
            seal,
            setStatus.objectLock!,
            setStatus.objectLeader!,
            setStatus.objectParty!,
            setStatus.objectCreature!,
            objectEquip,
            heroBuffObj_,
            rankObject,
        ];
        discs_ = [.. marks_.Select(static mark => mark.GetComponent<Image>()!)];
        gaugeTrans = new SceneObject(nameof(gaugeTrans), face, ui: true).Put(
            face,
            Alignment.LowerCenter,
            0,
            -6,
            IsSmall ? SmallSize - 12 : LargeWidth - 20,
            14
        );
    }

    private void DesignTags()
    {
        var tags = new SceneObject("tags", face, ui: true);
        // On a large card there is room for them within the frame, and a drawn one has nothing else in that corner.
        if (eIconSize_ == Size.Gacha) tags.Put(face, Alignment.UpperRight, 5, 5, 72, 84);
        else tags.Put(face, Alignment.UpperCenter, 0, IsSmall ? 6 : -7, 92, 84);
        var order = tags.AddComponent<ColumnLayout>();
        order.Spacing = 1;
        order.ChildAlignment = Alignment.UpperCenter;
        order.ControlsHeight = false;
        order.ExpandsHeight = false;
        objectNewMark = Tag(nameof(objectNewMark), tags, "F04E4E");
        firstReward = Tag(nameof(firstReward), tags, "F0743C");
        eventReward = Tag(nameof(eventReward), tags, "B074F2");
        saleReward = Tag(nameof(saleReward), tags, "D88A1C");
        saleTag_ = Tag(nameof(saleTag_), tags, "D88A1C");
        freeTag_ = Tag(nameof(freeTag_), tags, "3FA86B");
        haveSkinTag_ = Tag(nameof(haveSkinTag_), tags, "3E8FD8");
        eventBonusTag_ = Tag(nameof(eventBonusTag_), tags, "F0743C");
        eventValueTag_ = Tag(nameof(eventValueTag_), tags, "F0743C");
        eventItemValue_ = eventValueTag_.GetComponentInChildren<QelText>(includeInactive: true);
        eventItemValue_!.text = "";
        eventHeroTag_ = Tag(nameof(eventHeroTag_), face, "B074F2");
        // Over a small head there is room for it only between the signs.
        if (IsSmall) eventHeroTag_.Put(face, Alignment.UpperCenter, 0, 0, 52, 21);
        else eventHeroTag_.Put(face, Alignment.LowerCenter, 0, 85, 88, 27);
        reddotTrans = new SceneObject(nameof(reddotTrans), face, ui: true).Put(face, Alignment.UpperRight, 4, 4, 24, 24);
    }

    private void DesignStates()
    {
        objectUnable = Panel(nameof(objectUnable), "shade").SceneObject;
        objectUnable.GetComponent<Image>()!.Color = new(0.9f, 0.8f, 1);
        objectUnable.SetActive(false);
        objectLimit = Panel(nameof(objectLimit), "shade").SceneObject;
        var reason = Looks.Plate(objectLimit, "reason", "pill");
        reason.Put(objectLimit, Alignment.MiddleCenter, 0, 0, (IsSmall ? SmallSize : LargeWidth) - 8, 0);
        textLimit_ = Text(nameof(textLimit_), reason, 19, Alignment.MiddleCenter);
        textLimit_.Fill(reason, 7, 2, 7, 2);
        objectLimit.SetActive(false);
        objectCheck = Panel(nameof(objectCheck), "selected").SceneObject;
        objectCheck.Fill(face, -3, -3, -3, -3);
        tick_ = Looks.Icon(objectCheck, "tick", "panel/chosen");
        // On a small card it lies on the corner of the frame.
        if (IsSmall) tick_.Rect.Hold(Alignment.UpperRight, -2, -2, 28, 28);
        else tick_.Rect.Hold(Alignment.LowerRight, -6, 8, 34, 34);
        objectCheck.SetActive(false);
        objectNewMark!.Transform.Parent!.SetAsLastSibling();
    }

    /// <summary>In the corner, or below the sign of the class that wears the piece.</summary>
    private void PlaceOption(UIRect option, bool isAlone)
    {
        float mark = IsSmall ? 32 : 42;
        if (isAlone) option.Hold(Alignment.UpperLeft, SignEdge, -SignEdge, mark, mark);
        else option.Hold(Alignment.UpperLeft, SignEdge + 3, -SignEdge - mark + 2, mark - 6, mark - 6);
    }

    /// <summary>Heads fill the frame; things have some air around them.</summary>
    private void FitPortrait(bool isHead)
    {
        bool wasHead = isHead_;
        isHead_ = isHead;
        if (light_ != null) light_.Enabled = isHead;
        if (wasHead != isHead) Arrange();
        if (imgPortrait_ == null || isThing_) return;
        float side = isHead ? 5 : isBare_ ? 0 : IsSmall ? 15 : 26, below = IsSmall ? side : side + LargeHeight - LargeWidth;
        // A small head stands higher, above what its card says.
        float higher = isHead && IsSmall ? HigherHead : 0;
        imgPortrait_.Rect.OffsetMin = new(side, (isHead && !IsSmall ? side : below) + higher);
        imgPortrait_.Rect.OffsetMax = new(-side, higher - side);
    }

    private T Make<T>(string name) where T : Component, new() => new SceneObject(name, face, ui: true).AddComponent<T>();

    private Image Panel(string name, string panel)
    {
        var o = new SceneObject(name, face, ui: true);
        o.Rect.Fill();
        return Looks.Panel(o, panel);
    }

    private Image Picture(string name)
    {
        var image = Make<Image>(name);
        image.Rect.Fill();
        Looks.Show(image, null);
        return image;
    }

    private static QelText Text(string name, SceneObject into, float size, Alignment alignment)
    {
        var text = new SceneObject(name, into, ui: true).AddComponent<QelText>();
        return Looks.Edge(Looks.Write(text, TextRole.Label, size, alignment));
    }

    private static SceneObject Sign(string name, string icon, SceneObject into)
    {
        var sign = Looks.Icon(into, name, Theme.Icon(icon)).SceneObject;
        sign.Rect.SizeDelta = new(24);
        sign.SetActive(false);
        return sign;
    }

    private static SceneObject Tag(string name, SceneObject into, string color)
    {
        var tag = Looks.Plate(into, name, "tag");
        tag.Rect.SizeDelta = new(88, 27);
        tag.GetComponent<Image>()!.Color = Color.Hex(color);
        var text = new SceneObject("text", tag, ui: true).AddComponent<QelText>();
        text.Fill(tag, 4, 1, 4, 1);
        Looks.Write(text, TextRole.Label, 18);
        (text.BestFit, text.Wraps) = (true, false);
        text.Caption = $"{nameof(uItemCard)}.{name}";
        tag.SetActive(false);
        return tag;
    }

    private (uGrid Grid, SceneObject First) StarRow(string name, string star, float above)
    {
        var row = Make<uGrid>(name);
        row.Put(bottomObject!, Alignment.LowerCenter, 0, above, 6 * Star, Star);
        row.CellSize = new(Star);
        row.Spacing = default;
        row.Limit = GridLimit.Rows;
        row.LimitCount = 1;
        row.ChildAlignment = Alignment.MiddleLeft;
        var first = Looks.Icon(row.SceneObject, "star", star).SceneObject;
        first.SetActive(false);
        return (row, first);
    }
}
