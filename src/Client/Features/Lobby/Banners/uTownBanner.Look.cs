using Host;
using static Kit;

[Template("uis/kor/lobby/town_banner")]
public partial class uTownBanner : ILook
{
    Box ILook.Look()
    {
        bannerFrame_ = new SceneObject("bannerFrame_", SceneObject, ui: true);
        bannerFrame_.Rect.Fill();
        var window = new SceneObject("window", bannerFrame_, ui: true);
        window.Rect.Fill();
        window.AddComponent<RectMask>();
        var pages = new SceneObject("pages", window, ui: true);
        pages.Rect.AnchorMin = new(0, 0);
        pages.Rect.AnchorMax = new(0, 1);
        pages.Rect.Pivot = new(0, 0.5f);
        pages.Rect.SizeDelta = default;
        pages.Rect.AnchoredPosition = default;
        layoutGroup_ = pages.AddComponent<RowLayout>();
        (layoutGroup_.ControlsWidth, layoutGroup_.ExpandsWidth, layoutGroup_.ChildAlignment) = (false, false, Alignment.MiddleLeft);

        var dots = new SceneObject("dots", bannerFrame_, ui: true);
        dots.Put(bannerFrame_, Alignment.LowerCenter, 50, 7, 120, 12);
        layoutSwipeButtons_ = dots.AddComponent<RowLayout>();
        (layoutSwipeButtons_.Spacing, layoutSwipeButtons_.ChildAlignment) = (6, Alignment.MiddleCenter);
        layoutSwipeButtons_.ControlsWidth = false;
        layoutSwipeButtons_.ControlsHeight = false;
        layoutSwipeButtons_.ExpandsWidth = false;
        layoutSwipeButtons_.ExpandsHeight = false;
        var dot = new SceneObject("dot", dots, ui: true);
        dot.Rect.SizeDelta = new(10);
        var off = Looks.Icon(dot, "off", "panel/badge");
        off.Rect.Fill();
        (off.Grey, off.Alpha, off.RaycastTarget) = (1, 0.5f, true);
        var on = Looks.Icon(dot, "on", "panel/badge");
        on.Rect.Fill(-1);
        originSwipeButton_ = dot.AddComponent<uTownBannerSwipeButton>();
        originSwipeButton_.objOn_ = on.SceneObject;
        dot.AddComponent<Button>().OnClick.Bind(originSwipeButton_, nameof(uTownBannerSwipeButton.OnClick));
        return PlaceOf(SceneObject).Width(264).Height(98);
    }
}
