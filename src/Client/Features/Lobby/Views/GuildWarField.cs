using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

/// <summary>The field on which two guilds hold their castles.</summary>
public class GuildWarField : LobbyView
{
    private const float MatchStartTime = 3;

    public GuildWarField(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildWarFieldView, eUIType.lobby_guildWarBattleField) =>
        renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data)
    {
        yield return LoadSceneAsset(SGuildWarFieldView.cScenePath_, findView: true);
        bool refreshed = false;
        Logics.GuildWar.RefreshGuildWarState(result =>
        {
            QelDebug.Log($"GuildWarField View Action -> <color=yellow>RefreshGuildWarState</color> (Result: {result})");
            refreshed = true;
        });
        yield return WaitOrLeave("The state of the guild war", () => refreshed);

        var field = view as SGuildWarFieldView;
        if (field != null)
        {
            field.Init();
            viewCamera = field.Camera;
        }
        uUserBaseInfo.Change(GoldAndDia);
        // Without the window the view gives way as soon as it has been entered.
        var opening = QelAsync.Pop();
        UIManager.OpenUI(Window, opening);
        while (!opening.isDone) yield return null;
        var screen = opening.obj as uGuildWar_Field;
        opening.PushSelf();
        if (field != null) field.Show();
        if (data is float x && screen != null && viewCamera != null) ScrollTo(screen, x, viewCamera.Transform.LocalPosition);
    }

    private static void ScrollTo(uGuildWar_Field screen, float x, Vector3 camera)
    {
        QelDebug.Log($"[[GuildWarField View]] vector:{x} // VecPos: {camera with { X = x }}");
        screen.OnValueChange(new(x, camera.Y), 1);
    }

    public override IEnumerator OnEntered(object? data)
    {
        BGMClipPlayer.Play(AudioConfig.Config.GuildwarField_BGM.soundName_);
        if (!Logics.GuildWar.IsMatched && UIManager.GetUI(Window) is var screen && (screen == null || !screen.IsOpen))
        {
            Dungeon.instance.InitDungeonType();
            Scene.SceneManager.AfterViewChange(() => ChangeView(eMainViewType.LobbyCompetitionView));
        }
        yield break;
    }

    public override void OnComplete()
    {
        base.OnComplete();
        if (Logics.GuildWar.IsMatched && Logics.GuildWar.IsShowMatchStartUI) CoroutineSystem.Play(ShowMatchStart());
    }

    /// <summary>Once for each opponent: who meets whom, and a flight over the field.</summary>
    private IEnumerator ShowMatchStart()
    {
        UIBlocking.On(false);
        Logics.GuildWar.NoteMatchStartSeen();
        UIManager.OpenUI(eUIType.lobby_guidlWarBattleStart, static _ => { });
        yield return new WaitSeconds(MatchStartTime);
        var field = SGuildWarFieldView.instance;
        if (field == null) UIBlocking.Off();
        else field.PlayTimeLine(() =>
        {
            UIBlocking.Off();
            CoroutineSystem.Play(CoSyncCamera(field));
        });
    }

    /// <summary>From where the flight has ended, the camera goes to its own place within a second.</summary>
    private IEnumerator CoSyncCamera(SGuildWarFieldView field)
    {
        if (viewCamera == null || field.TimelineCameraTransform is not { } from) yield break;
        var camera = viewCamera;
        var place = camera.Transform;
        var (startFov, start, startTurn) = (field.TimelineCameraFov, from.Position, from.Rotation);
        var (fov, end, turn) = (camera.FieldOfView, place.Position, place.Rotation);
        UIBlocking.On(false);
        try
        {
            for (float time = 0; time <= 1 && camera != null; time += QelTime.UnscaledDeltaTime)
            {
                camera.FieldOfView = float.Lerp(startFov, fov, time);
                place.Position = Vector3.Lerp(start, end, time);
                place.Rotation = Quaternion.Normalize(Quaternion.Lerp(startTurn, turn, time));
                yield return null;
            }
            if (camera == null) yield break;
            (camera.FieldOfView, place.Position, place.Rotation) = (fov, end, turn);
        }
        finally { UIBlocking.Off(); }
    }

    public override void OnExit()
    {
        base.OnExit();
        if (view is SGuildWarFieldView field) field.Hide();
    }
}
