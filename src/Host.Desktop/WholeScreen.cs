using System.Runtime.InteropServices;
using Raylib_cs;

namespace Host.Desktop;

internal static unsafe class WholeScreen
{
    /// <summary>Fills the screen with the window, or goes back.</summary>
    public static void Switch()
    {
        if (!OperatingSystem.IsMacOS())
        {
            Raylib.ToggleBorderlessWindowed();
            return;
        }
        // As the window's green button does. The library's own way leaves the menu bar and the Dock over the picture.
        nint objects = NativeLibrary.Load("/usr/lib/libobjc.A.dylib"), letters = Marshal.StringToCoTaskMemUTF8("toggleFullScreen:");
        nint call = ((delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(objects, "sel_registerName"))(letters);
        Marshal.FreeCoTaskMem(letters);
        ((delegate* unmanaged<nint, nint, nint, void>)NativeLibrary.GetExport(objects, "objc_msgSend"))((nint)Raylib.GetWindowHandle(), call, 0);
    }
}
