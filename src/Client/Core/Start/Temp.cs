namespace Zanth.Async { public static class Scheduler { public static void Setup(Host.SceneObject o) { } } }
