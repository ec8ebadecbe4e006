using Host;
using Qel.Events.Hero;
using QelNotify;
using Potential = uHeroInfos_Potential_Result;

/// <summary>Hears, from the game's start on, how the player's heroes have grown, and opens the windows that show it.</summary>
public sealed class GrowthNews : Component
{
    private const int AwakeningVideoOrder = 10000;

    protected override void OnCreated()
    {
        Listen<BattlePowerChanged>(static change => uHeroBattlePowerChangePopup.ShowChangePopup(change.before, change.after));
        Listen<HeroAwakened>(OnAwakened);
        Listen<PotentialGrown>(OnPotentialGrown);
        Listen<MasterySkillChosen>(static news => UIManager.OpenUI(eUIType.lobby_MasterySkillPopup, news.place));
    }

    private static void OnAwakened(HeroAwakened news)
    {
        var (hideCallback, result) = (
            news.hideCallback,
            new Hero_GrowthResultInfo(news.heroId, uHeroInfos_GrowthResult.GrowthType.Awake, news.callback)
        );
        PlayAwakening(() =>
        {
            hideCallback?.Invoke();
            UIManager.OpenUI(eUIType.lobby_HeroGrowthResult, result);
        });
    }

    private static void PlayAwakening(Action ended)
    {
        const string folder = "video/contents/", name = "awaken";
        var video = VideoPlay.TempInstance;
        video.assetPath = folder;
        video.videoName = name;
        video.isUseRawImage = true;
        video.sortingOrder = AwakeningVideoOrder;
        video.playCallback = UIBlocking.Off;
        video.callBack = _ =>
        {
            ended();
            BGMClipPlayer.Play(DesignConfig.AudioConfig.Config.Lobby_BGM_.soundName_);
        };
        BGMClipPlayer.Stop();
        UIBlocking.On(false);
        video.BroadCast();
    }

    private static void OnPotentialGrown(PotentialGrown news)
    {
        var type = news.isNew ? Potential.eType.GetSkill : Potential.eType.SkillLevelUp;
        UIManager.OpenUI(
            eUIType.lobby_HeroPotential_Result,
            new Potential.Param(news.heroId, type, news.tableIndex, news.powerBefore, news.powerAfter)
        );
    }
}
