/// <summary>Calls back when the last of a known number of loads has reported.</summary>
public class ObjectLoadedChecker(int completeCount, Action? AllLoadedCallBack)
{
    private int completeCount_ = completeCount;
    private readonly Action? AllLoadedCallBack_ = AllLoadedCallBack;

    public void CheckLoaded()
    {
        if (completeCount_-- == 1) AllLoadedCallBack_?.Invoke();
    }
}
