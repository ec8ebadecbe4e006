/*
 * Carries the index of the mastery preset to open to its Messenger subscribers.
 */
using QelMessenger;

namespace QelNotify;

public class OpenMasteryPreset : Messenger<OpenMasteryPreset>
{
    public int openPresetIndex;
}
