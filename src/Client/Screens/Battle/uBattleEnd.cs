using System.Collections;
using Host;

[Template("uis/kor/battle/battleend", Frame.Bare)]
[Pending("the end of a battle")]
public class uBattleEnd : UIBase
{
    [Pending("the end of a battle")]
    public static void OnRetryProcess() => Pending.Note();

    [Pending("the end of a battle")]
    public static bool NeedGameEndProcess()
    {
        Pending.Note();
        return default;
    }

    [Pending("the end of a battle")]
    public static void OnBattleLose(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the way back to where the battle was entered")]
    public static void OnGotoLobbyScene(bool isNext) => Qel.Scene.SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.TownView);

    [Pending("the end of a raid")]
    public static IEnumerator RaidBattleEnd(Halvex.Coroutine task)
    {
        Pending.Note();
        yield break;
    }
}
