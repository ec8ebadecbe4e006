using Host;

namespace Qel.Logics;

[Pending("hero and equipment filters")]
public class Filter : BaseLogic<Filter>;
