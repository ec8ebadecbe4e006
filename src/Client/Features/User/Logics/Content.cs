using Host;

namespace Qel.Logics;

[Pending("content opening rules")]
public class Content : BaseLogic<Content>;
