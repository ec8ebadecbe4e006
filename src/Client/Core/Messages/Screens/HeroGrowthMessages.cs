using QelMessenger;

namespace QelNotify;

public class HeroInfos_Disassemble_Finish : Messenger<HeroInfos_Disassemble_Finish>;

public class SpiritLevelUpResult : Messenger<SpiritLevelUpResult>
{
    public long spiritId;

    protected override void OnReset() => spiritId = 0;
}
