using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>The stage for a rare hero who came out of an item: his words, himself, his card, and all that the item gave.</summary>
public class sHeroRewardDirectView : QelScenelet, Qel.View.IView
{
    [Set] public Camera? camera_;

    private long heroID_;
    private Rewards? rewards_;

    public Camera? Camera => camera_;

    public void Init(long heroId, Rewards rewards)
    {
        (heroID_, rewards_) = (heroId, rewards);
        Listen<GachaNotify>(OnGachaNotify);
        UIManager.OpenUI<uHeroRewards>(eUIType.lobby_GachaHeroModelInfo, _ => StartTask(Tell(Step.ShowHeroTitle)));
    }

    public void Release()
    {
        ListenNoMore();
        GetComponent<HeroPresenter>()!.Release();
    }

    private IEnumerator Tell(GachaNotify.eNotify step)
    {
        yield return null;
        GachaNotify.BroadCast(step, heroID_);
    }

    private void OnGachaNotify(GachaNotify message)
    {
        switch (message.Notify)
        {
            case Step.HideHeroTitle: StartTask(Tell(Step.ShowHero)); break;
            case Step.ShowHero when DrawnHero.Of(message.HeroId) is { } hero: GetComponent<HeroPresenter>()!.Show(hero.Skin); break;
            case Step.ShowCardResult: UIManager.OpenUI(eUIType.lobby_GachaHeroCardResult, heroID_); break;
            case Step.HideCardResult:
                uRewardPopup.Open(Texts.YouReceived, rewards_, static () => Qel.Scene.SceneManager.instance!.ChangePriviousView(null));
                break;
        }
    }
}
