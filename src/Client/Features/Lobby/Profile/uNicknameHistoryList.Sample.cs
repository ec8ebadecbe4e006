using Qel.Shared;

public partial class uNicknameHistoryList : ISample
{
    void ISample.Fill() =>
        OnNameChangeLogList(new() { LogList = [new() { NameChangeType = Qel.Shared.NameChangeType.GMChange, OldName = "Galaxy" }] });
}
