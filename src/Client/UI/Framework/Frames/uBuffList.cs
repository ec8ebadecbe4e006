using Host;

[Template("uis/kor/common/buff_slot", Host.Frame.Bare, Width = 236, Height = 34)]
[Pending("the account's buffs")]
public class uBuffList : uFrameBase;
