/*
 * Follows the pointers frame by frame: a marker is taken when one begins, moved while it is down
 * and put back when it ends. Markers are hidden and kept for later touches instead of being
 * destroyed.
 */
using Host;

/// <summary>Keeps a marker below each finger that is down, as long as it is down.</summary>
public class TouchEffectViewer : Component
{
    private readonly Stack<UIRect> pool = new(10);
    /// <summary>
    /// Markers in use, by pointer id; a marker is either here or in the pool.
    /// </summary>
    private readonly Dictionary<int, UIRect> proxies = new(10);

    protected override void OnCreated()
    {
        // OnFrame casts Transform to UIRect, so on any other element the component turns itself
        // off.
        if (Transform is UIRect) return;
        QelDebug.LogError($"{nameof(TouchEffectViewer)} has to be on an element of the interface.");
        Enabled = false;
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < Controls.Pointers.Count; i++)
        {
            var touch = Controls.Pointers[i];
            if (touch.Phase == PointerPhase.Began) Begin(touch.Id);
            // A touch that began while this was disabled has no marker and is passed over.
            if (!proxies.TryGetValue(touch.Id, out var marker)) continue;
            marker.LocalPosition = new(((UIRect)Transform).FromScreen(touch.Position), 0);
            if (touch.Phase is PointerPhase.Ended or PointerPhase.Canceled) End(touch.Id);
        }
    }

    protected override void OnDisabled()
    {
        // The ids are copied first, as End removes entries during the loop.
        foreach (int id in proxies.Keys.ToArray()) End(id);
    }

    private void Begin(int id)
    {
        if (!pool.TryPop(out var marker)) marker = new SceneObject("touchProxy", SceneObject, ui: true) { Layer = (int)eLayer.UI }.Rect;
        marker.SceneObject.SetActive(true);
        proxies[id] = marker;
        // Moved behind its siblings in order at each new touch.
        Transform.SetAsLastSibling();
    }

    private void End(int id)
    {
        if (!proxies.Remove(id, out var marker)) return;
        marker.SceneObject.SetActive(false);
        pool.Push(marker);
    }
}
