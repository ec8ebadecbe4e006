/*
 * Draws a banner in a list of summons, and the picture inside it, which serves the cash shop's
 * rows too. Init fills the picture and the time left, and keeps a callback that gets the banner's
 * number and treasure index when the toggle is turned on. While enabled, the banner works out its
 * time again on TimeEvent and broadcasts ExpiredBanner once none is left, which the summon window
 * answers by refreshing.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static GlintManager;
using static Kit;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>One banner in the list of a kind of summon.</summary>
[Template("uis/kor/lobby/gacha_banner")]
public class uGachaShop_Banner : QelUIScenelet, ILook
{
    /// <summary>
    /// Sort keys that do not come from a row: a banner has 9999 until Init, and ResetSortKey gives
    /// 99999, which comes later in ascending order.
    /// </summary>
    private const int Unsorted = 9999, Unused = 99999;

    [Ui] private Toggle toggle_;
    [Ui] private uGachaShop_BannerItem bannerItem_;

    private int banner_;
    private Action<int, int>? callback_;

    public Toggle Toggle => toggle_;
    public int TreasureIndex { get; private set; }
    public int SortKey { get; private set; } = Unsorted;

    Box ILook.Look() => Layers(Widget(out bannerItem_)).On("card").As(out toggle_).OnChange(OnToggle).Width(290).Height(56);

    protected override void OnEnabled() => Listen<TimeEvent>(_ => SetPeriod());
    protected override void OnDisabled() => ListenNoMore();

    public void Init(int banner, int treasureIndex, Action<int, int>? callback = null)
    {
        var row = TreasureTable.GetData(treasureIndex);
        banner_ = banner;
        TreasureIndex = treasureIndex;
        callback_ = callback;
        SortKey = row.Key;
        bannerItem_.Init(row);
        SetPeriod();
    }

    public void ResetSortKey() => SortKey = Unused;

    /// <summary>
    /// Turning off just changes the look. The callback is left to the banner being turned on, so a
    /// switch between two banners is reported once.
    /// </summary>
    public void OnToggle(bool isOn)
    {
        bannerItem_.OnSelect(isOn);
        if (isOn) callback_?.Invoke(banner_, TreasureIndex);
    }

    public void SetPeriod()
    {
        // Cleared first, so that the early return leaves no line. It is taken for a missing row,
        // for a state other than Live or Test, and for an end of "-1", which is not a date to
        // convert.
        bannerItem_.SetPeriodText("");
        if (
            TreasureTable.table_.FindData(TreasureIndex)
            is not { eLiveCheck: LiveCheck.Live or LiveCheck.Test, SummonSheduleEnd: not "-1" } row
        )
            return;
        var left = TimeHelper.GetUtcRemainTime(TimeHelper.ConvertToDateTime(row.SummonSheduleEnd));
        if (left > TimeSpan.Zero) bannerItem_.SetPeriodText(TimeHelper.GetLeftText(left));
        else GachaNotify.BroadCast(Step.ExpiredBanner);
    }
}

/// <summary>The picture of a banner, of a summon or of the cash shop.</summary>
[Template(Folder + "shopbanner_dummy")]
public class uGachaShop_BannerItem : QelUIScenelet, ILook
{
    private const string Folder = "banner/kor/shopbanner/", Fallback = "banner_dummy01";

    [Ui] public QelText Period;
    [Ui] private SceneObject Selected, FreeTime, periodLine_;
    [Ui] private Image image_;
    [Ui] private QelText applyText_;
    [Ui] private Transform FxPos;

    private ZORGlint? glint_;
    private string wanted = "";

    Box ILook.Look() => Layers(
        Row(Picture(out image_, size: 42).As(out FxPos), Value(out applyText_).Tint(Theme.Gold).Grow(),
                Tag(Label("free")).As(out FreeTime), Tag(Label(out Period)).As(out periodLine_).Hidden())
            .On("well").Pad(10, 6).Tight(),
        Column(Space()).On("selected").As(out Selected).Hidden());

    protected override void OnDisabled() => Clear();

    public void Init(TreasureTable row)
    {
        applyText_.SetSystemString(row.TreasureName);
        FreeTime.SetActive(DrawingManager.instance!.IsFreeNow(row.Index));
        Load(row.Icon);
    }

    /// <summary>
    /// Words and the free mark are cleared because the same item may have shown a summon before.
    /// </summary>
    public void Init(BannerTable row)
    {
        applyText_.text = "";
        FreeTime.SetActive(false);
        Load(row.PrefabName);
    }

    /// <summary>No words hide the line.</summary>
    public void SetPeriodText(string text)
    {
        periodLine_.SetActive(text.Length > 0);
        Period.text = text;
    }

    public void OnSelect(bool select)
    {
        Selected.SetActive(select);
        FxPos.Shine(ref glint_, eEffectTag.GachaBannerSelect, select);
    }

    public void Clear() => ClearGlint(ref glint_);

    /// <summary>
    /// The old picture is hidden until the new one arrives, and stays hidden if even the fallback
    /// cannot be loaded.
    /// </summary>
    private void Load(string picture)
    {
        (image_.Enabled, wanted) = (false, picture);
        UIManager.instance!.QelResource.LoadAssetAsync(Folder + picture, loaded =>
        {
            // Loads may finish out of order. If A is asked for and then B, wanted is B, and a late
            // A is dropped here. The item may also be gone by then.
            if (image_ == null || wanted != picture) return;
            if (loaded is Texture texture)
                (image_.Sprite, image_.Enabled) = (new Sprite(texture.Name, new(texture.Width, texture.Height)), true);
            else if (picture != Fallback)
            {
                QelDebug.LogError($"<color=yellow>shopbanner</color> not exist image! [ fileName : <color=cyan>{picture}</color> ]");
                // Asked for once: when the fallback itself fails, the condition above is false and
                // the loading ends instead of calling itself forever.
                Load(Fallback);
            }
        });
    }
}
