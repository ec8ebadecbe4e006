using System.Globalization;
using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework(typeof(Client.Tests.CommonQueue))]

namespace Client.Tests;

/// <summary>
/// The game's state is static, so its tests go side by side only in several processes. <c>./test</c> gives these a folder as QUEUE, and whoever is first
/// to leave a file there for a class or a journey runs it. How long it took is kept in <c>artifacts/test-times</c>: The next time the longest begin first.
/// </summary>
public sealed class CommonQueue : XunitTestFramework
{
    private static readonly string? queue = Environment.GetEnvironmentVariable("QUEUE");
    private static readonly string times = Directory.CreateDirectory(Path.Combine(Sources.Root, "artifacts", "test-times")).FullName;

    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) =>
        queue is null ? base.CreateExecutor(assembly) : new Executor(new XunitTestAssembly(assembly, null, assembly.GetName().Version));

    private sealed class Executor(IXunitTestAssembly assembly) : XunitTestFrameworkExecutor(assembly)
    {
        public override async ValueTask RunTestCases(IReadOnlyCollection<IXunitTestCase> cases, IMessageSink sink, ITestFrameworkExecutionOptions options, CancellationToken token) =>
            await new Runner().Run(TestAssembly, cases, sink, options, token);
    }

    private sealed class Runner : XunitTestAssemblyRunner
    {
        protected override List<(IXunitTestCollection Collection, List<IXunitTestCase> TestCases)> OrderTestCollections(XunitTestAssemblyRunnerContext context) =>
            [.. context.TestCases.GroupBy(NameOf).OrderByDescending(static part => TimeOf(part.Key)).Select(static part => (part.First().TestCollection, part.ToList()))];

        protected override async ValueTask<RunSummary> RunTestCollection(XunitTestAssemblyRunnerContext context, IXunitTestCollection collection, IReadOnlyCollection<IXunitTestCase> cases)
        {
            string name = NameOf(cases.First()), taken = Path.Combine(queue!, name);
            try { new FileStream(taken, FileMode.CreateNew).Dispose(); }
            catch (IOException) when (File.Exists(taken)) { return default; }
            var summary = await base.RunTestCollection(context, collection, cases);
            File.WriteAllText(Path.Combine(times, name), summary.Time.ToString(CultureInfo.InvariantCulture));
            return summary;
        }

        private static string NameOf(IXunitTestCase test) => test.TestClass.Class == typeof(JourneyTests) ? test.UniqueID : test.TestClass.TestClassName;

        /// <summary>A run that was killed may have left an empty file.</summary>
        private static decimal TimeOf(string name) =>
            File.Exists(Path.Combine(times, name)) && decimal.TryParse(File.ReadAllText(Path.Combine(times, name)), CultureInfo.InvariantCulture, out decimal time) ? time : 0;
    }
}
