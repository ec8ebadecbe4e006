/*
 * Ties a window without code of its own to its template.
 */
using Host;

[Template("UI/kor/start/bundlepatch_progress", Frame.Bare)]
[Pending("the progress of the patches")]
public class uBundlePatchProgress : UIBase;
