using Client.Tests.UI;
using Host;
using Qel.Tables;

namespace Client.Tests.Popups;

/// <summary>Base of tests in the sample world: its tables and texts are loaded and the sample player is there.</summary>
public abstract class SampleWorld : WindowWorld
{
    protected SampleWorld()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "World") + "/";
        DataHost.DocumentsFolder = () => folder;
        for (var loading = TableManager.CoLoadTables(); loading.MoveNext();) Thread.Sleep(1);
        StringTable.Init(eLocalize.eng);
        StringTable.LoadStringTable();
        bool entered = false;
        SamplePlayer.Enter(() => entered = true);
        StepUntil(() => entered);
        Logged.Clear();
    }

    protected static void Click(Component on)
    {
        var at = ((UIRect)on.Transform).ScreenCenter;
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Step();
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Ended);
        Step();
    }
}
