using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Host.Desktop;

internal static unsafe partial class ButtonEvents
{
    private const nuint PressOnMac = 1, ReleaseOnMac = 2;

    private static nint send, kindOf, placeOf, windowOf, ownWindow;

    /// <summary>The system shows each event to a listener before it goes to the window.</summary>
    private static nint ListenOnMac()
    {
        const string Objects = "/usr/lib/libobjc.A.dylib";
        const int IsGlobal = 1 << 28;
        nint findClass = Find(Objects, "objc_getClass"), findCall = Find(Objects, "sel_registerName");
        nint block = Find("/usr/lib/libSystem.B.dylib", "_NSConcreteGlobalBlock");
        send = Find(Objects, "objc_msgSend");
        if (findClass == 0 || findCall == 0 || block == 0 || send == 0) return 0;
        nint events = Ask(findClass, "NSEvent");
        if (events == 0) return 0;
        (kindOf, placeOf, windowOf) = (Ask(findCall, "type"), Ask(findCall, "locationInWindow"), Ask(findCall, "window"));
        ownWindow = (nint)Raylib.GetWindowHandle();
        nint listen = Ask(findCall, "addLocalMonitorForEventsMatchingMask:handler:");

        delegate* unmanaged[Cdecl]<nint, nint, nint> hear = &HearOnMac;
        // For as long as the program runs.
        var handler = (Block*)NativeMemory.Alloc((nuint)sizeof(Block));
        var form = (BlockForm*)NativeMemory.Alloc((nuint)sizeof(BlockForm));
        *form = new() { Reserved = 0, Size = (nuint)sizeof(Block) };
        *handler = new() { Kind = block, Flags = IsGlobal, Reserved = 0, Call = (nint)hear, Form = form };
        nuint mask = 1u << (int)PressOnMac | 1u << (int)ReleaseOnMac;
        return ((delegate* unmanaged[Cdecl]<nint, nint, nuint, Block*, nint>)send)(events, listen, mask, handler);

        static nint Ask(nint function, string name)
        {
            nint letters = Marshal.StringToCoTaskMemUTF8(name);
            nint answer = ((delegate* unmanaged[Cdecl]<nint, nint>)function)(letters);
            Marshal.FreeCoTaskMem(letters);
            return answer;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    private static nint HearOnMac(nint block, nint told)
    {
        // The menu and its small windows are heard as well.
        if (((delegate* unmanaged[Cdecl]<nint, nint, nint>)send)(told, windowOf) != ownWindow) return told;
        nuint kind = ((delegate* unmanaged[Cdecl]<nint, nint, nuint>)send)(told, kindOf);
        var seen = ((delegate* unmanaged[Cdecl]<nint, nint, MacPoint>)send)(told, placeOf);
        float pixels = Window.PixelsPerPoint;
        var place = new Vector2((float)seen.X * pixels, Screen.Height - (float)seen.Y * pixels);
        // The title bar is no part of the picture.
        if (kind == ReleaseOnMac || place.Y >= 0) heard.Enqueue((kind == PressOnMac, place));
        return told;
    }

    /// <summary>From the lower left corner.</summary>
    private readonly record struct MacPoint(double X, double Y);

    /// <summary>A function as the system's own language passes it around.</summary>
    private struct Block
    {
        public nint Kind;
        public int Flags, Reserved;
        public nint Call;
        public BlockForm* Form;
    }

    private struct BlockForm
    {
        public nuint Reserved, Size;
    }
}
