/*
 * Binds a notice window without own behaviour to its template.
 */
using Host;

[Template("uis/kor/common/common_notice_popup", Frame.Bare)]
[Pending("notices about contents")]
public class uContentsNotice : UIBase;
