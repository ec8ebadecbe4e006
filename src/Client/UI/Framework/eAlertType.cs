/// <summary>
/// Tells kinds of alert apart; reordering them would change their values.
/// </summary>
public enum eAlertType { CallbackOK, OK, YesOrNo, ResultCode }
