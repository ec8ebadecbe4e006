public partial class CantorHelper
{
    public static void ClearSound(string soundName)
    {
        // An unknown name, or no instance, is ignored.
        if (instance != null && instance.soundGroups_.Remove(soundName, out var group)) group.Stop();
    }
}
