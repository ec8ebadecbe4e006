/// <summary>What the popup for the filter of heroes opens with.</summary>
public class FilterInfo
{
    public HeroFilter? heroFilter_;
    public uHeroFilter.ViewType viewType_ = uHeroFilter.ViewType.All;
    public eTransformAnchor anchorType_ = eTransformAnchor.BottomLeft;
    public bool isShowTitleText_ = true;
    public Action? CallBack;
    public Action? Closed;

    public void SetInfo(
        HeroFilter? heroFilter,
        uHeroFilter.ViewType viewType,
        eTransformAnchor anchorType,
        bool isShowTitleText,
        Action? callBack
    ) => (heroFilter_, viewType_, anchorType_, isShowTitleText_, CallBack) = (heroFilter, viewType, anchorType, isShowTitleText, callBack);
}

/// <summary>What the popup for the filter of equipment opens with.</summary>
public class EquipFilterInfo
{
    public EquipFilter? equipFilter_;
    public uEquipFilter.ViewType viewType_ = uEquipFilter.ViewType.All;
    public eTransformAnchor anchorType_ = eTransformAnchor.BottomRight;
    public bool isShowTitleText_ = true;
    public Action? Callback;

    public void SetInfo(
        EquipFilter? equipFilter,
        uEquipFilter.ViewType viewType,
        eTransformAnchor anchorType,
        bool isShowTitleText,
        Action? callback
    ) =>
        (equipFilter_, viewType_, anchorType_, isShowTitleText_, Callback) = (equipFilter, viewType, anchorType, isShowTitleText, callback);
}
