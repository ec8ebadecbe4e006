using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>A page of the strip: the picture of a banner, and the way to what it promises.</summary>
[Template("banner/kor/lobbybanner/lobbybanner_dummy")]
public partial class uTownBannerItem : Component, IPointerClick
{
    [Set] private Image image_ = null!;
    [Set] private Image place_ = null!;
    [Set] private Image lock_ = null!;
    [Set] private QelText title_ = null!;
    [Set] private QelText desc_ = null!;

    private BannerTable? bannerTable_;
    private TownContentsTable? townContentsTable_;
    private int index_ = -1;

    public void SetBanner(BannerTable? row, int index)
    {
        (bannerTable_, index_) = (row, index);
        if (row is null) return;
        townContentsTable_ = TownContentsTable.table_.Values.FirstOrDefault(content => content.eTownContents == row.eContents);
        lock_.SceneObject.SetActive(!ContentHelper.IsReachedContents(row.eContents));
        LoadSprite(row);
        Describe(row);
        var scene = SceneOf(row);
        place_.Sprite = PictureKinds.SquareFace.At(scene.Place, scene.Host);
    }

    /// <summary>Who waits behind it, and where.</summary>
    private static EventScenes.Scene SceneOf(BannerTable row) => row.eContents switch
    {
        TownContents.Event when EventAdminTable.table_.FindData(row.ContentsValue) is { } happening => EventScenes.Of(happening),
        TownContents.Gacha => EventScenes.Summoner,
        TownContents.Costume => EventScenes.KeeperOf(ShopType.CostumeShop),
        _ => EventScenes.KeeperOf(ShopType.None),
    };

    private void LoadSprite(BannerTable row)
    {
        image_.Enabled = false;
        string path = $"{uTownBanner.Folder}/{row.PrefabName}";
        UIManager.instance!.QelResource.LoadAssetAsync(path, picture =>
        {
            if (image_ == null || bannerTable_ != row) return;
            if (picture is not Texture texture)
            {
                QelDebug.LogError(
                    $"<color=orange>lobbybanner</color> not exist image! [ fileName : <color=cyan>{row.PrefabName}</color> ]"
                );
                return;
            }
            image_.Sprite = new Sprite(texture.Name, new(texture.Width, texture.Height));
            image_.Enabled = index_ is 0 or 1;
        });
    }

    public void OnPointerClick(PointerEvent e) => OnClick();

    public void OnClick()
    {
        if (bannerTable_ is not { } row || townContentsTable_ is not { } content) return;
        QelDebug.Log("uTownBannerItem : " + row.Index);
        if (!ContentHelper.IsOpenContents(content.Index, true)) return;
        if (row.eContents == TownContents.Gacha)
        {
            var summons = DrawingManager.instance!;
            summons.SelectDrawingType(TreasureType.None);
            if (row.ContentsValue > 0 && TreasureTable.table_.FindData(row.ContentsValue) is { } summon)
            {
                summons.townSelectTreasureIndex_ = row.ContentsValue;
                summons.SelectTreasureKey(summon.GetTreasureKey());
            }
            ContentHelper.OnGachaShop();
            return;
        }
        Banner.instance.SetParams(row);
        if (row.eContents is TownContents.Store or TownContents.Adventure) Banner.OnContents(row.eContents);
        else ContentHelper.OpenContens(row.eContents, null);
    }

    /// <summary>What the picture promises, in the player's language: the event's name, or the content's.</summary>
    private void Describe(BannerTable row)
    {
        if (row.eContents == TownContents.Event && EventAdminTable.table_.FindData(row.ContentsValue) is { } happening)
        {
            title_.SetMissionString(happening.EventTitle);
            desc_.SetMissionString(happening.EventSubTitle);
        }
        else if (townContentsTable_ is { } content)
        {
            title_.SetLevelString(content.ContentsName);
            desc_.SetLevelString(content.ContentsDesc);
        }
    }

    protected override void OnEnabled() => TownBannerSwipeButtonNotify.Regist(OnPage);
    protected override void OnDisabled() => TownBannerSwipeButtonNotify.UnRegist(OnPage);

    // Pages further away draw nothing.
    private void OnPage(IMessenger message)
    {
        if (message is not TownBannerSwipeButtonNotify page) return;
        place_.Enabled = Math.Abs(page.Index - index_) <= 1;
        if (place_ is { Enabled: true, Sprite: { } place }) Sprites.Begin(place);
        image_.Enabled = image_.Sprite is not null && place_.Enabled;
    }
}
