using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>
/// Every press and release of the left mouse button, in its order. The window library keeps only the last state, so a tap between two
/// looks would be lost; this listens where the library itself hears of it.
/// </summary>
internal static unsafe partial class ButtonEvents
{
    private static readonly Queue<(bool Down, Vector2 Place)> heard = [];

    /// <summary>Who heard it before, and still has to; on macOS what was told to listen.</summary>
    private static nint next;
    private static nint call;

    /// <summary>False on a system where listening is refused or brings nothing; the library's state has to do there.</summary>
    public static bool AreHeard { get; private set; }

    /// <summary>After the window was opened.</summary>
    public static void Listen()
    {
        heard.Clear();
        AreHeard = false;
        next = OperatingSystem.IsWindows() ? ListenOnWindows() : OperatingSystem.IsLinux() ? ListenOnLinux() : OperatingSystem.IsMacOS() ? ListenOnMac() : 0;
    }

    public static bool TryTake(out (bool Down, Vector2 Place) change)
    {
        if (!heard.TryDequeue(out change)) return false;
        return AreHeard = true;
    }

    private static nint ListenOnLinux()
    {
        const int Press = 4, Release = 5;
        nint find = Find("libGL.so.1", "glXGetCurrentDisplay"), replace = Find("libX11.so.6", "XESetWireToEvent");
        nint display = find == 0 ? 0 : ((delegate* unmanaged<nint>)find)();
        if (display == 0 || replace == 0) return 0;
        // Until now one function reads both presses and releases.
        nint before = Replace(Press);
        Replace(Release);
        return before;

        nint Replace(int kind)
        {
            delegate* unmanaged[Cdecl]<nint, XButtonEvent*, nint, int> hear = &HearOnLinux;
            return ((delegate* unmanaged<nint, int, nint, nint>)replace)(display, kind, (nint)hear);
        }
    }

    /// <summary>Reads what has come from the screen.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int HearOnLinux(nint display, XButtonEvent* read, nint wire)
    {
        int result = ((delegate* unmanaged<nint, XButtonEvent*, nint, int>)next)(display, read, wire);
        if (read->Button == 1) heard.Enqueue((read->Type == 4, new(read->X, read->Y)));
        return result;
    }

    private static nint ListenOnWindows()
    {
        const int Procedure = -4;
        nint window = (nint)Raylib.GetWindowHandle();
        nint read = Find("user32.dll", "GetWindowLongPtrW"), replace = Find("user32.dll", "SetWindowLongPtrW");
        call = Find("user32.dll", "CallWindowProcW");
        if (read == 0 || replace == 0 || call == 0) return 0;
        // A message may come before the replacement has answered.
        next = ((delegate* unmanaged<nint, int, nint>)read)(window, Procedure);
        if (next == 0) return 0;
        delegate* unmanaged<nint, uint, nint, nint, nint> hear = &HearOnWindows;
        return ((delegate* unmanaged<nint, int, nint, nint>)replace)(window, Procedure, (nint)hear);
    }

    [UnmanagedCallersOnly]
    private static nint HearOnWindows(nint window, uint message, nint keys, nint place)
    {
        const uint Press = 0x201, Release = 0x202;
        if (message is Press or Release) heard.Enqueue((message == Press, new((short)place, (short)(place >> 16))));
        return ((delegate* unmanaged<nint, nint, uint, nint, nint, nint>)call)(next, window, message, keys, place);
    }

    private static nint Find(string library, string function) =>
        NativeLibrary.TryLoad(library, out nint loaded) && NativeLibrary.TryGetExport(loaded, function, out nint found) ? found : 0;

    [StructLayout(LayoutKind.Sequential)]
    private struct XButtonEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window, Root, Child, Time;
        public int X, Y, RootX, RootY;
        public uint State, Button;
    }
}
