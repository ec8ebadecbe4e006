using Host;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Tools;

/// <summary>Where the game opens a window, when that isn't the town alone: before the player's hero in the square, on the heroes'
/// stage, in the shop, on a battlefield, over that of the guild war, over the maze or where a summoned hero stands.</summary>
/// <param name="town">What is seen behind all other windows.</param>
sealed class GalleryPlace(params SceneObject[] town)
{
    private const string Stage = "heroinfoview", Shop = "gachaview", Presentation = "herorewardview", Square = "townview";
    private const string Cups = "achievementview", WarField = "map104_guildselect", Maze = SMazeView.cScenePath_;

    /// <summary>What a player sees before he is in the town.</summary>
    private static readonly Type[] atTitle =
    [
        typeof(LoginMainSpriteAction), typeof(uInputIDPopup), typeof(uPopupAccountLink), typeof(uPopupAccountTransfer),
        typeof(uAccountTransferContents), typeof(uTermOfUse), typeof(uLoginService), typeof(uServerSelect), typeof(uMiniGame),
        typeof(uMiniGame_Result), typeof(uWebPopup), typeof(uBundlePatchProgress),
    ];

    private const float LongestWait = 3, LastStep = 0.5f;

    private SceneObject? place;
    private Transform? figure;
    private double openedAt;

    /// <summary>Whoever will stand there has something to be glad about.</summary>
    private bool isGlad, hasFailed;
    private IColoursHall? deed;

    /// <summary>Before the window opens, which may call somebody there.</summary>
    public void Enter(Type window, string name)
    {
        Leave();
        if (atTitle.Contains(window))
        {
            place = TitleBackground.Take();
            foreach (var part in town) part.SetActive(false);
            if (place != null) place.SetActive(true);
            return;
        }
        if (GalleryBattle.Holds(name))
        {
            foreach (var part in town) part.SetActive(false);
            place = GalleryBattle.Open(window);
            figure = place.Transform;
            return;
        }
        if (NameOf(window) is not { } scene) return;
        isGlad = scene == Stage && GrowthScreen.ShowsResult(window);
        // What follows the outermost object is only heard.
        string text = File.ReadAllText($"content/scenes/{scene}.scene").Split("\nsounds")[0];
        // Beside the field stands only what flies over it.
        if (scene == WarField) text = text[text.IndexOf("GuildWarField ", StringComparison.Ordinal)..];
        if (scene == Maze) text = text[text.IndexOf("Maze off", StringComparison.Ordinal)..];
        var template = ObjectText.Template(text, scene);
        place = template.Copy();
        HostObject.DestroyNow(template);
        foreach (var part in town) part.SetActive(false);
        if (place.GetComponent<SHeroInfoView>() is { } stage) stage.Show();
        if (place.GetComponent<TownView>() is { } square) square.Init();
        if (scene != Maze) return;
        var map = place;
        place = new SceneObject("mazeview");
        map.Transform.SetParent(place.Transform, keepWorldPlace: false);
        place.AddComponent<SMazeView>().Show(map);
    }

    public void Show(SceneObject? window)
    {
        openedAt = Clock.RealTime;
        if (place == null || window == null) return;
        if (window.GetComponent<uMaze>() is { } maze)
        {
            maze.SetRatePosition(0, 0);
            maze.ShowAction(0, null);
        }
        else if (place.GetComponent<GuildWarFieldInfo>() is { } field)
        {
            place.SetActive(true);
            field.Init();
        }
        else if (place.GetComponent<SHeroInfoView>() is { } stage)
        {
            figure = stage.HeroModelPos;
            if (window.GetComponent<uSpiritInfos>() is { } spirits) stage.SetSpiritModel(spirits.SpiritId, eZoomType.eZoomInComplete);
            else stage.SetHeroModel(HeroOf(window), eZoomType.eZoomInComplete);
            if (window.GetComponent<GrowthScreen>() is { } growth) growth.Enter(stage);
            // The sample of an upgrade's result is a try that has failed.
            hasFailed = window.GetComponent<uHeroInfos_UpgradeResult>() != null;
            deed = window.GetComponent<UIBase>() as IColoursHall;
        }
        else if (place.GetComponent<TownView>() is { } square)
        {
            figure = square.heroPos_;
            var hero = new SceneObject("hero", figure.SceneObject) { Layer = (int)eLayer.Hero };
            hero.Transform.LocalAngles = new(0, 180, 0);
            var leader = Logics.Hero.instance.GetHero(Logics.User.instance.LeaderHeroId)!;
            hero.AddComponent<ModelRenderer>().Model = "unit/" + leader.SkinTable!.Model;
            hero.AddComponent<Animator>().Play(nameof(eAniPrefix.idle2));
        }
        else if (place.GetComponent<HeroPresenter>() is { } presenter)
        {
            if (window.GetComponent<uHeroRewards>() != null) return;
            int unit = window.GetComponent<uHeroRewardView_Popup>() != null ? uHeroRewardView_Popup.SampleUnit
                : Logics.Hero.instance.GetHero(1)!.HeroUnit;
            presenter.Show(UnitSkinTable.GetData(UnitTable.GetData(unit).Skin));
        }
        else if (window.GetComponent<uAchievement>() != null)
        {
            SetShopMainSpineModel.TempInstance.townContents = TownContents.Achivement;
            SetShopMainSpineModel.TempInstance.BroadCast();
        }
        else if (window.GetComponent<uGachaShop>() != null)
        {
            var wish = SetShopMainSpineModel.TempInstance;
            (wish.townContents, wish.treasureType) = (TownContents.Gacha, TreasureType.Hero);
            wish.BroadCast();
        }
    }

    /// <summary>Whoever belongs there has come.</summary>
    public bool IsReady()
    {
        double waited = Clock.RealTime - openedAt;
        bool hasOutlook = place == null && SceneObject.FindAll<WindowBackdrop>().Length > 0;
        if (hasOutlook && waited <= LastStep) return false;
        if (place == null || waited > LongestWait)
        {
            // Nobody blinks in a picture.
            if (hasOutlook || place != null && place.GetComponent<SMazeView>() != null)
                foreach (var body in SceneObject.FindAll<ModelRenderer>())
                    if (body.Model.StartsWith("unit/", StringComparison.Ordinal)) body.Face = "calm";
            return true;
        }
        if (figure == null || figure.Children.Count == 0 || waited <= LastStep) return false;
        if (isGlad && place.GetComponent<SHeroInfoView>() is { } stage)
        {
            isGlad = false;
            if (deed is null && !hasFailed) stage.ShowJoy();
            else stage.ShowOutcome(!hasFailed, deed?.Hall ?? default);
            if (!hasFailed) stage.Triumph();
        }
        return true;
    }

    public void Leave()
    {
        if (place == null) return;
        if (place.GetComponent<SHeroInfoView>() is { } stage) stage.Hide();
        HostObject.DestroyNow(place);
        (place, figure) = (null, null);
        foreach (var part in town) part.SetActive(true);
    }

    private static string? NameOf(Type window) =>
        window == typeof(uHeroInfos) || window == typeof(uSpiritInfos) || window == typeof(uHeroInfos_Potential_Result)
            || window == typeof(uHeroInfos_Potential) || GrowthScreen.StandsOnStage(window) ? Stage
        : window == typeof(uTownManager) ? Square
        : window == typeof(uGachaShop) || window.IsAssignableTo(typeof(uShopMain)) ? Shop
        : window == typeof(uAchievement) ? Cups
        : window == typeof(uGuildWar_Field) ? WarField
        : window == typeof(uMaze) ? Maze
        : window == typeof(uHeroReward_Result) || window == typeof(uHeroRewardView_Popup) || window == typeof(uHeroRewards) ? Presentation
        : null;

    private static long HeroOf(SceneObject window) =>
        window.GetComponent<uHeroInfos>() is { } details ? details.HeroId
        : window.GetComponent<GrowthScreen>() is { } growth ? growth.HeroId
        : 1;
}
