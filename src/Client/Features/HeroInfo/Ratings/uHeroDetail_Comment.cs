using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>What players think of a hero: their stars and their words.</summary>
[Template("uis/kor/lobby/hero_comment"), Window(eUIType.lobby_HeroDetail_Comment)]
public partial class uHeroDetail_Comment : UIBase, ILook
{
    public enum eSortType { Time = 1, Like, UserId }

    private const int AverageText = 50012000;
    private const float PictureHeight = 318;

    [Ui] private uItemCard heroSlot_;
    [Ui] private Image wearer_, home_;
    [Ui] private QelText heroTitle_, heroName_, heroAvg_;
    [Ui] private ToggleBG[] userStars_;
    [Ui] private List<Toggle> sorts_;
    [Ui] private InputField inputField_;
    [Ui] private InfiniteScroll<uHeroCommentSlot> scroll_;
    [Ui] private SceneObject empty_;

    private List<HeroComment> numbers_ = [];
    private int heroUnit_;

    public uHeroDetail_Comment() => layer_ = eUILayer.layer_popup;

    public eSortType SortType { get; private set; } = eSortType.Time;

    Box ILook.Look() => Popup(PopupSize.Full, Title("HeroInfo.ratings"), OnClose, Row(
        Panel(
                HeroDais
                    .Niche(out wearer_, out home_, PictureHeight)
                    .Width(280)
                    .Height(PictureHeight)
                    .Over(Widget(out heroSlot_).Size(80), Alignment.LowerLeft, inset: 6),
                Note(out heroTitle_),
                Heading(out heroName_),
                Row(Several(out userStars_, RatingRules.MostStars, (out star, _) => Star(out star, 34))).Flush().Center(),
                Label(out heroAvg_),
                Button(OnWriteScore, "HeroInfo.rate")
            )
            .Center()
            .Width(306),
        Column(TabbedList(Tabs(out sorts_, OnSort, ["HeroInfo.newest", "HeroInfo.liked", "HeroInfo.mine"]),
                ListOf(out scroll_).OrEmpty(out empty_, "HeroInfo.noComments", "chat")),
            Row(
                Input(out inputField_, "HeroInfo.yourWords", RatingRules.LongestComment),
                Button(OnRegisterComment, "HeroInfo.send").Main()
            ))));

    internal static Box Star(out ToggleBG star, float size) =>
        Either(out star, Picture("star", size), Picture("star-off", size)).Size(size);

    public override IEnumerator OnCreateUI(object? param) => scroll_.SetupAsync(OnCallback_ScrollItemSetup);

    public void Init(HeroRating rating)
    {
        SetHeroInfo(rating.HeroUnit);
        SetScore(rating.AvgStars);
        // What was said of another hero is gone before the answer comes.
        scroll_.Clear();
        empty_.SetActive(false);
        RequestSortList(eSortType.Time);
    }

    private void SetHeroInfo(int heroUnit)
    {
        var unit = UnitTable.GetData(heroUnit_ = heroUnit);
        var looks = UnitSkinTable.GetData(unit.Skin);
        wearer_.ShowWearer(home_, looks);
        uItemCardFunc.InitHero(heroSlot_, heroUnit, applyMaxStar: false);
        heroTitle_.SetLevelString(looks.Title);
        heroName_.SetLevelString(unit.Name);
    }

    private void SetScore(float avgStars)
    {
        heroAvg_.SetSystemString(AverageText, avgStars);
        for (int i = 0; i < userStars_.Length; i++) userStars_[i].OnToggle(i < (int)avgStars);
    }

    public void RefreshRank(float stars) => SetScore(stars);
    public void RefreshList() => RequestSortList(SortType);
    public void RequestSortList(eSortType sortType) => HeroLogic.instance.RequestHeroCommentLoad(heroUnit_, (int)sortType);

    public void ApplyFilter(List<HeroComment>? comments, int sortType)
    {
        (numbers_, SortType) = (comments ?? [], (eSortType)sortType);
        for (int i = 0; i < sorts_.Count; i++) sorts_[i].SetSilently(i + 1 == sortType);
        empty_.SetActive(numbers_.Count == 0);
        scroll_.Clear();
        scroll_.SetScrollSize(numbers_.Count, false);
        scroll_.ShowRow(0);
    }

    private void OnCallback_ScrollItemSetup(int index, uHeroCommentSlot slot)
    {
        if (index < numbers_.Count) slot.SetCommentInfo(numbers_[index]);
    }

    public void OnSort(int tab) => RequestSortList((eSortType)(tab + 1));
    public void OnWriteScore() => Open<uHeroCommentScorePopup>(eUIType.lobby_HeroCommentScorePopup, popup => popup.Init(heroUnit_));
    public void OnClose() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    public void OnRegisterComment()
    {
        if (!string.IsNullOrWhiteSpace(inputField_.Value)) HeroLogic.instance.RequestHeroCommentWrite(heroUnit_, inputField_.Value);
        inputField_.Value = "";
    }
}

[Template("uis/kor/lobby/hero_comment_slot")]
public class uHeroCommentSlot : Component, ILook
{
    private const float Height = 100, PortraitWidth = 84, PortraitHeight = 82;
    private const float Thumb = 28, ThumbWidth = 72, ThumbHeight = 32, Cross = 20, Corner = 32;

    [Ui] private PlayerPortrait portrait_;
    [Ui] private QelText commentUserId_, commentTime_, commentDesc_, likeCount_, disLikeCount_;
    [Ui] private SceneObject deleteButton_;

    public long PostID { get; private set; } = -1;

    Box ILook.Look() =>
        Strip(
                PlayerPortrait.Look(out portrait_, PortraitWidth, PortraitHeight),
                Column(
                        Row(Value(out commentUserId_).Tint(Theme.Gold).Hug(), Note(out commentTime_).Grow()).Gap(12),
                        Paragraph(out commentDesc_)
                    )
                    .Tight()
                    .Left()
                    .Grow(),
                Bare(OnLikeClick, Picture("like", Thumb), Label(out likeCount_)).Width(ThumbWidth).Height(ThumbHeight),
                Bare(OnDisLikeClick, Picture("dislike", Thumb), Label(out disLikeCount_)).Width(ThumbWidth).Height(ThumbHeight)
            )
            .Height(Height)
            .Over(Bare(OnDeleteComment, Picture("close", Cross)).Size(Corner).As(out deleteButton_), Alignment.UpperRight, inset: 2);

    /// <summary>Pressed without a frame: the words are what is read here.</summary>
    private static Box Bare(Action click, params ReadOnlySpan<Box?> signs)
    {
        var bare = Row(signs).Gap(6).Center().As(out Image glass).As(out Button _).OnClick(click);
        (glass.Color, glass.RaycastTarget, bare.Element.Name) = (Color.Clear, true, click.Method.Name);
        return bare;
    }

    public void SetCommentInfo(HeroComment comment)
    {
        bool isMine = comment.UserId == Qel.Logics.User.MyId;
        PostID = comment.PostId;
        (commentTime_.text, commentDesc_.text) = (Qel.Helpers.TimeHelper.GetDateText(comment.Time), comment.Text.AsPlain());
        (likeCount_.text, disLikeCount_.text) = ($"{comment.LikeCount}", $"{comment.DislikeCount}");
        commentUserId_.text = isMine ? Qel.Logics.User.instance.Nickname.AsPlain() : "";
        if (portrait_.ShowIf(isMine)) portrait_.Show(Qel.Logics.User.instance.UserImage);
        deleteButton_.SetActive(isMine);
        // The slot may show another comment by the time the name arrives.
        if (!isMine) UserProfileManager.instance!.GetUserProfile(comment.UserId, writer =>
        {
            if (this == null || PostID != comment.PostId) return;
            commentUserId_.text = writer.Nickname.AsPlain();
            portrait_.SceneObject.SetActive(true);
            portrait_.Show(writer.Image);
        });
    }

    public void OnLikeClick() => HeroLogic.instance.RequestHeroCommentLike(PostID, true);
    public void OnDisLikeClick() => HeroLogic.instance.RequestHeroCommentLike(PostID, false);
    public void OnDeleteComment() => HeroLogic.instance.RequestHeroCommentRemove(PostID);
}
