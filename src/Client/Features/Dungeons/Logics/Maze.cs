using Host;

namespace Qel.Logics;

[Pending("the maze")]
public class Maze : BaseLogic<Maze>;
