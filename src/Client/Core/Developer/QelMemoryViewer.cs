/*
 * Draws an overlay of the memory held by the process and by the garbage collector, refreshed about
 * ten times a second. Look builds the labels, and OnCreateUI hides the three that ShowSizes
 * doesn't fill. OnShowUI resets the extremes and starts Refresh, which loops until OnHideUI stops
 * it. At each interval Refresh has ShowSizes take a sample, widen the extremes and write the texts
 * through GetSize.
 */
using System.Collections;
using System.Diagnostics;
using System.Globalization;
using Host;
using static Kit;

/// <summary>Shows over everything else how much memory the program holds.</summary>
[Template("uis/kor/common/memory_viewer"), Window(eUIType.MemoryViewer, UILoadInfo.ParamFlag.main | UILoadInfo.ParamFlag.dontdestroy)]
public class QelMemoryViewer : UIBase, ILook
{
    private const float Interval = 0.1f;
    /// <summary>
    /// About 1 / 1024, rounded up a little, so that 1024 bytes come out just above 1 and count as a
    /// KB.
    /// </summary>
    private const float KB = 0.000977f;

    [Ui] private QelText label_001;
    [Ui] private QelText label_002;
    [Ui] private QelText label_003;
    [Ui] private QelText label_004;
    [Ui] private QelText label_005;
    [Ui] private QelText label_006;
    [Ui] private QelText label_007;
    [Ui] private QelText label_008;

    private float elapsedTime_;
    private StepTask? coroutine_;
    private long totalMemoryMin, totalMemoryMax, totalAlMemoryMin, totalAlMemoryMax;

    public QelMemoryViewer() => layer_ = eUILayer.layer_block;

    Box ILook.Look() => Column(Label(out label_001), Label(out label_002), Label(out label_003), Label(out label_004), Label(out label_005),
        Label(out label_006), Label(out label_007), Label(out label_008)).On("tooltip").Padded().Tight().Hug().Width(460);

    public override IEnumerator OnCreateUI(object? param)
    {
        foreach (var unused in (QelText[])[label_006, label_007, label_008]) unused.SceneObject.SetActive(false);
        return base.OnCreateUI(param);
    }

    public override void OnShowUI()
    {
        // Starting with a full interval makes the first pass of Refresh show figures at once.
        elapsedTime_ = Interval;
        // The opposite ends of the range let the first sample replace both minimum and maximum.
        totalMemoryMin = totalAlMemoryMin = long.MaxValue;
        totalMemoryMax = totalAlMemoryMax = 0;
        base.OnShowUI();
        coroutine_ = StartTask(Refresh());
    }

    public override void OnHideUI()
    {
        coroutine_?.Stop();
        base.OnHideUI();
    }

    /// <summary>A size in the largest unit that leaves more than one of it.</summary>
    public static string GetSize(float size)
    {
        int step = 0;
        // For 2097152 the size shrinks to about 2049 and then to about 2, while step reaches 3,
        // hence MB. A size of 1 or less skips the loop and stays in bytes.
        while (size > 1)
        {
            step++;
            if (size * KB <= 1) break;
            size *= KB;
        }
        string unit = step switch { 2 => "KB", 3 => "MB", 4 => "GB", 5 => "TB", _ => "Byte" };
        return size.ToString("N", CultureInfo.CurrentCulture) + unit;
    }

    private IEnumerator Refresh()
    {
        while (true)
        {
            elapsedTime_ += Clock.Delta;
            if (elapsedTime_ >= Interval)
            {
                elapsedTime_ = 0;
                ShowSizes();
                // Repeated at each refresh, since siblings added later would otherwise come after
                // this one.
                Transform.SetAsLastSibling();
            }
            yield return null;
        }
    }

    private void ShowSizes()
    {
        // These figures describe the last collection and stay the same until the next one.
        var heap = GC.GetGCMemoryInfo();
        using var process = Process.GetCurrentProcess();
        // The argument false reads the managed memory without forcing a collection, which would
        // change what is measured.
        long all = process.PrivateMemorySize64,
            used = GC.GetTotalMemory(false);
        // Widening comes before the texts are written, so the extremes shown include the current
        // sample.
        Widen(all, ref totalAlMemoryMin, ref totalAlMemoryMax);
        Widen(used, ref totalMemoryMin, ref totalMemoryMax);

        // What isn't the runtime's own is held by drivers and libraries.
        long drivers = Math.Max(all - heap.TotalCommittedBytes, 0);
        label_001.Content = "TempAllocatorSize : " + GetSize(heap.GenerationInfo[0].SizeAfterBytes);
        label_002.Content =
            $"TotalAllocatedMemory : {GetSize(all)} ({GetSize(drivers)}) (Max : {GetSize(totalAlMemoryMax)}, Min : {GetSize(totalAlMemoryMin)})";
        label_003.Content = "TotalReservedMemory : " + GetSize(heap.TotalCommittedBytes);
        label_004.Content = "TotalUnusedReservedMemory : " + GetSize(Math.Max(heap.TotalCommittedBytes - heap.HeapSizeBytes, 0));
        label_005.Content = $"TotalMemory : {GetSize(used)} (Max : {GetSize(totalMemoryMax)}, Min : {GetSize(totalMemoryMin)})";
    }

    private static void Widen(long value, ref long min, ref long max)
    {
        min = Math.Min(min, value);
        max = Math.Max(max, value);
    }
}
