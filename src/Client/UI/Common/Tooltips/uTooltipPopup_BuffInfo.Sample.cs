using Qel.Shared;

public partial class uTooltipPopup_BuffInfo : ISample
{
    void ISample.Fill()
    {
        var end = Qel.Helpers.TimeHelper.GetUtcNow().AddHours(5);
        Qel.Logics.Buff.instance.commonBuffs_ =
            [.. BuffTable.table_.Values.Take(4).Select(row => new Qel.Objects.Buff { BuffTable = row, ExpireTime = end, RemainCount = 3 })];
        Init(new() { BuffTable = new() { BuffPopupType = (short)Qel.Shared.BuffPopupType.CommonBuffPopup } });
    }
}
