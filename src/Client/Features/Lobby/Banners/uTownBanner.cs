using System.Collections;
using DesignConfig;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>A strip of pictures that lead to events, summons and packages. It pages by itself, by a finger and by its dots.</summary>
public partial class uTownBanner : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float FastPage = 0.3f, WidestLimit = 200;

    [Set] private BannerType bannerType_ = BannerType.Lobby;
    [Set] private RowLayout layoutGroup_ = null!;
    [Set] private RowLayout? layoutSwipeButtons_;
    [Set] private SceneObject bannerFrame_ = null!;
    [Set] private float swipeLimit_ = 276;
    [Set] private float swipeTime_ = 0.15f;
    [Set] private float autoSwipeTime_ = 3;
    [Set] private float bannerWidth_ = 276;
    [Set] private uTownBannerSwipeButton? originSwipeButton_;

    private readonly List<uTownBannerSwipeButton> swipeButtons_ = [];
    private List<BannerTable> bannerTables_ = [];
    private int? slidesTo;
    private float slideLeft;
    private int currentBanner_;
    private float dragBeginTime_, dragBeginPosX_, scrrenRatio_ = 1;
    private bool drag_, dragEnd_, isCreated_;

    /// <summary>The edition's pages and pictures.</summary>
    public static string Folder => $"banner/{GlobalDataConfig.Config.resourceLocalizeType_}/lobbybanner";

    private UIRect Pages => layoutGroup_.Rect;

    /// <summary>The page that is seen.</summary>
    public int Current => currentBanner_;

    protected override void OnEnabled()
    {
        drag_ = dragEnd_ = false;
        bannerWidth_ = ((UIRect)Transform).Width;
        swipeLimit_ = MathF.Min(bannerWidth_ / 2, WidestLimit);
        Init();
        scrrenRatio_ = UIManager.ScreenWidth / Screen.Width;
        swipeLimit_ /= scrrenRatio_;
        // The banner may have been hidden between two pages.
        if (isCreated_) GoToBanner(currentBanner_, force: true);
        StartTask(CoUpdate());
        TownBannerSwipeButtonClick.Regist(OnSwipeButton);
    }

    protected override void OnDisabled()
    {
        StopAllTasks();
        TownBannerSwipeButtonClick.UnRegist(OnSwipeButton);
    }

    public void Init()
    {
        if (isCreated_) return;
        // The list belongs to the logic, which fills it anew for the next strip.
        Banner.instance.ListUpBannerTables(bannerType_);
        bannerTables_ = [.. Banner.instance.GetBannerTables().Where(static row => !CheckFirstSummonHero10(row))];
        currentBanner_ = 0;
        bannerFrame_.SetActive(bannerTables_.Count > 0);
        if (bannerTables_.Count == 0) return;
        CreateBanners();
        CreateSwipeButtons();
        isCreated_ = true;
    }

    private void CreateBanners()
    {
        string path = Folder + "/lobbybanner_dummy";
        foreach (var row in bannerTables_)
        {
            var page = UIManager.CreateUIObject(path, Pages);
            if (page == null)
            {
                QelDebug.LogError($"Failed to create ui <color=orange>{path}</color>");
                continue;
            }
            page.Name = row.Index.ToString();
            page.Rect.Width = bannerWidth_;
            page.GetOrAddComponent<uTownBannerItem>().SetBanner(row, Pages.ChildCount - 1);
        }
        Layouts.Rebuild(Pages);
    }

    /// <summary>The first ten summons are offered once.</summary>
    private static bool CheckFirstSummonHero10(BannerTable row)
    {
        if (row is not { eBannerType: BannerType.Lobby, eContents: TownContents.Gacha }) return false;
        if (TreasureTable.table_.FindData(row.ContentsValue) is not { Index: > 0 } summon) return false;
        if (DrawingManager.instance!.GetDataList(TreasureType.FirstSummonHero10)?.FirstOrDefault() != summon) return false;
        return Achievement.instance.GetCollectSummon(eGachaItemType.Hero, TreasureType.FirstSummonHero10) is { Index: > 0 } used
            && Achievement.instance.GetAchievement(used) >= used.DataValue2;
    }

    private void CreateSwipeButtons()
    {
        if (layoutSwipeButtons_ == null || originSwipeButton_ == null) return;
        for (int i = 0; i < bannerTables_.Count; i++)
        {
            var button =
                i == 0
                    ? originSwipeButton_
                    : originSwipeButton_.SceneObject.Copy(layoutSwipeButtons_.SceneObject).GetComponent<uTownBannerSwipeButton>()!;
            button.Init(i);
            button.SetOn(i == 0);
            swipeButtons_.Add(button);
        }
        layoutSwipeButtons_.Enabled = true;
    }

    // One task for all pages and slides, so that a town in which nothing is touched makes no garbage.
    private IEnumerator CoUpdate()
    {
        while (true)
        {
            for (float left = autoSwipeTime_; left > 0; left -= QelTime.DeltaTime)
            {
                yield return null;
                Slide();
            }
            if (drag_) continue;
            if (dragEnd_)
            {
                // The player has just chosen a page.
                dragEnd_ = false;
                continue;
            }
            Init();
            if (bannerTables_.Count < 2) continue;
            bool last = currentBanner_ + 1 >= bannerTables_.Count;
            currentBanner_ = last ? 0 : currentBanner_ + 1;
            GoToBanner(currentBanner_, force: last);
        }
    }

    public void OnBeginDrag(PointerEvent e)
    {
        (drag_, dragEnd_) = (true, false);
        (dragBeginPosX_, dragBeginTime_) = (e.Position.X, Clock.RealTime);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!drag_) return;
        float way = e.Position.X - dragBeginPosX_;
        if (MathF.Abs(way) > swipeLimit_)
        {
            (drag_, dragEnd_) = (false, true);
            if (way > 0) GoToPrev(); else GoToNext();
            return;
        }
        float x = Pages.AnchoredPosition.X + e.Delta.X * scrrenRatio_;
        Pages.AnchoredPosition = Pages.AnchoredPosition with { X = Math.Clamp(x, -bannerWidth_ * Math.Max(0, bannerTables_.Count - 1), 0) };
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!drag_) return;
        float way = e.Position.X - dragBeginPosX_, time = Clock.RealTime - dragBeginTime_;
        if (MathF.Abs(way) <= swipeLimit_ && MathF.Abs(way) / MathF.Max(time, 0.001f) <= swipeLimit_ / FastPage)
            GoToBanner(currentBanner_, false);
        else if (way > 0)
            GoToPrev();
        else
            GoToNext();
        (drag_, dragEnd_) = (false, true);
    }

    public void GoToNext() => GoToBanner(currentBanner_ = Math.Min(currentBanner_ + 1, Math.Max(0, bannerTables_.Count - 1)), false);
    public void GoToPrev() => GoToBanner(currentBanner_ = Math.Max(currentBanner_ - 1, 0), false);

    /// <param name="force">At once, without a slide.</param>
    public void GoToBanner(int index, bool force)
    {
        (slidesTo, slideLeft) = (index, force ? 0 : swipeTime_);
        Slide();
    }

    /// <summary>A frame of the way to a page: each goes a greater part of what is left.</summary>
    private void Slide()
    {
        if (slidesTo is not { } page) return;
        slideLeft -= QelTime.UnscaledDeltaTime;
        float to = -bannerWidth_ * page;
        Pages.AnchoredPosition = Pages.AnchoredPosition with
        {
            X = slideLeft > 0 ? float.Lerp(Pages.AnchoredPosition.X, to, 1 - slideLeft / swipeTime_) : to,
        };
        if (slideLeft > 0) return;
        slidesTo = null;
        TownBannerSwipeButtonNotify.OnSelected(page);
    }

    private void OnSwipeButton(IMessenger message)
    {
        if (message is not TownBannerSwipeButtonClick click) return;
        GoToBanner(currentBanner_ = click.Index, false);
        TownBannerSwipeButtonNotify.OnSelected(currentBanner_);
    }
}
