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
        (pages.Rect.AnchorMin, pages.Rect.AnchorMax, pages.Rect.Pivot, pages.Rect.SizeDelta, pages.Rect.AnchoredPosition) = (new(0, 0), new(0, 1), new(0, 0.5f), default, default);
        layoutGroup_ = pages.AddComponent<RowLayout>();
        (layoutGroup_.ControlsWidth, layoutGroup_.ExpandsWidth, layoutGroup_.ChildAlignment) = (false, false, Alignment.MiddleLeft);

        var dots = new SceneObject("dots", bannerFrame_, ui: true);
        dots.Put(bannerFrame_, Alignment.LowerCenter, 0, 5, 120, 12);
        layoutSwipeButtons_ = dots.AddComponent<RowLayout>();
        (layoutSwipeButtons_.Spacing, layoutSwipeButtons_.ChildAlignment) = (6, Alignment.MiddleCenter);
        (layoutSwipeButtons_.ControlsWidth, layoutSwipeButtons_.ControlsHeight, layoutSwipeButtons_.ExpandsWidth, layoutSwipeButtons_.ExpandsHeight) = (false, false, false, false);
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
        return PlaceOf(SceneObject).Width(236).Height(86);
    }
}
