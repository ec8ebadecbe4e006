using System.Collections;
using System.Numerics;
using Host;

/// <summary>
/// Catches every touch while at least one block is on, so that nothing is pressed while a window loads or
/// an answer is awaited. Whoever turns it on turns it off again.
/// </summary>
public class UIBlocking : QelScenelet
{
    /// <summary>Degrees in a second.</summary>
    public const float RotationFactor = -540;

    private const float DoubleClickTime = 0.4f;

    private static UIBlocking? instance;

    private readonly Stack<Data> stack = [];

    [Set] public Raycaster? raycaster_;
    [Set] public Image? image_;

    public static bool IsBlock => BlockCount > 0;

    /// <summary>A dialog offers to leave whatever is awaited, so nothing is caught.</summary>
    public static bool HasWayOut
    {
        get;
        set
        {
            field = value;
            if (instance != null) instance.Show();
        }
    }

    public static int BlockCount => instance == null ? 0 : instance.stack.Count;

    public static void On(bool showImage)
    {
        if (instance != null) instance.BlockOn(showImage);
    }

    /// <summary>Takes the newest block away.</summary>
    public static void Off()
    {
        if (instance != null) instance.BlockOff();
    }

    /// <summary>What costs something is bought once, even if the answer comes before the second click.</summary>
    public static void HoldDoubleClick() => Qel.CoroutineSystem.Play(Hold());

    private static IEnumerator Hold()
    {
        On(true);
        try { yield return new WaitForSecondsQelTime(DoubleClickTime); }
        finally { Off(); }
    }

    public static void Clear()
    {
        if (instance != null) instance.BlockClear();
    }

    protected override void OnCreated()
    {
        instance = this;
        HasWayOut = false;
        Data.canvas = GetComponent<Canvas>();
        Show();
    }

    protected override void OnFrame()
    {
        if (image_ != null && image_.Enabled) image_.Transform.Rotate(new Vector3(0, 0, Clock.Delta * RotationFactor));
    }

    public void BlockOn(bool showImage)
    {
        var block = new Data { showImage = showImage };
        stack.Push(block);
        UILayerSystem.Regist(block);
        Show();
        QelDebug.Log($"<color=red> UIBlocking On : {stack.Count} </color>");
    }

    public void BlockOff()
    {
        if (!stack.TryPop(out var block)) return;
        UILayerSystem.UnRegist(block);
        Show();
        QelDebug.Log($"<color=red> UIBlocking Off : {stack.Count} </color>");
    }

    public void BlockClear()
    {
        while (stack.TryPop(out var block)) UILayerSystem.UnRegist(block);
        Show();
    }

    // The spinner is the newest block's.
    private void Show()
    {
        image_.SafeEnabled(stack.TryPeek(out var newest) && newest.showImage);
        raycaster_.SafeEnabled(stack.Count > 0 && !HasWayOut);
    }

    /// <summary>One block. All of them share the blocker's canvas, which stands where the newest one belongs.</summary>
    public class Data : ILayerEntity
    {
        public static Canvas? canvas;

        public bool showImage;

        public eUILayer Layer => eUILayer.layer_popup;

        public int SortingOrder
        {
            get => canvas == null ? 0 : canvas.SortingOrder;
            set
            {
                if (canvas != null) canvas.SortingOrder = value;
            }
        }
    }
}
