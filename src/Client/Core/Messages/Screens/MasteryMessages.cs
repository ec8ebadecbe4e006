/*
 * Messages for mastery skills and presets; the two about presets carry no data, so handlers must
 * find the preset elsewhere.
 */
using QelMessenger;

namespace QelNotify;

public class ApplyMasterySkill : Messenger<ApplyMasterySkill>
{
    public int groupId;
    public int masterySkill;
}

public class RenameMasteryPreset : Messenger<RenameMasteryPreset>;
public class SelectMasteryPreset : Messenger<SelectMasteryPreset>;
