namespace Qel.Flags;

/// <summary>On when the first answers after a log-in have been worked through.</summary>
public class LoginProcessing : TFlag<LoginProcessing>
{
    [System.Flags]
    public enum eProcess { none = 0, achievement_record = 1, town_noticheck = 2, complete = 3 }

    public eProcess process { get; private set; }

    public static void On(eProcess proc)
    {
        Instance.process |= proc;
        if (Instance.process == eProcess.complete) Instance.On();
    }

    public override void Reset()
    {
        base.Reset();
        process = eProcess.none;
    }
}
