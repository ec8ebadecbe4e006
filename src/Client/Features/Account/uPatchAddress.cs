/*
 * Declares a bare window for its template, with no behaviour beyond UIBase.
 */
using Host;

[Template("UI/kor/PatchAddress", Frame.Bare)]
[Pending("addresses of the patches")]
public class uPatchAddress : UIBase;
