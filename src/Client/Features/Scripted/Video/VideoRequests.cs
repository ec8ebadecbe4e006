using Host;
using QelNotify;

/// <summary>Hears, from the game's start on, who wants a film played or ended, and leads the window.</summary>
public sealed class VideoRequests : Component
{
    private static uVideoPlayer? Playing =>
        UIManager.GetUI<uVideoPlayer>(eUIType.Video_Player) is { IsPlaying: true } window ? window : null;

    protected override void OnCreated()
    {
        // A film is ready as soon as it is asked for.
        Listen<VideoLoad>(static load => load.callBack?.Invoke());
        Listen<VideoPlay>(OnVideoPlay);
        Listen<VideoSkip>(OnVideoSkip);
        Listen<VideoSkippable>(OnVideoSkippable);
    }

    /// <summary>A film that can't be shown begins and ends at once.</summary>
    private static void OnVideoPlay(VideoPlay play)
    {
        if (Playing != null && !play.isForcePlay) return;
        var (name, loop, started, ended) = (play.videoName, play.loop, play.playCallback, play.callBack);
        var film = Film.Load(name);
        if (film == null) Begin(null);
        else UIManager.OpenUI<uVideoPlayer>(eUIType.Video_Player, Begin);

        void Begin(uVideoPlayer? window)
        {
            if (window != null) window.PlayVideo(name, film!, loop, ended);
            started?.Invoke();
            if (window == null) ended?.Invoke(false);
        }
    }

    private static void OnVideoSkip(VideoSkip skip)
    {
        if (Playing is { } window) UIManager.CloseUI(window);
    }

    private static void OnVideoSkippable(VideoSkippable wish)
    {
        if (Playing is { } window) window.SetSkippable(wish.isSkippable, wish.isLoop);
    }
}
