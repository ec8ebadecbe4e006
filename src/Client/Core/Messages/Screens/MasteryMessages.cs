using QelMessenger;

namespace QelNotify;

public class ApplyMasterySkill : Messenger<ApplyMasterySkill>
{
    public int groupId;
    public int masterySkill;
}

public class OpenMasteryPreset : Messenger<OpenMasteryPreset>
{
    public int openPresetIndex;
}

public class RenameMasteryPreset : Messenger<RenameMasteryPreset>;
public class SelectMasteryPreset : Messenger<SelectMasteryPreset>;
