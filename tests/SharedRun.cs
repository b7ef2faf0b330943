using System.Globalization;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

/// <summary>
/// Lets several processes share the tests out among themselves, since each has only one stage. All of them walk through the same list, and
/// whoever first leaves a file in the folder TEST_CLAIMS runs the next few tests. Without that folder a process runs them all.
/// </summary>
public sealed class SharedRun(IMessageSink messages) : XunitTestFramework(messages)
{
    private const int TestsPerClaim = 5;

    // The tests expect numbers as English writes them, also on a machine that speaks another language.
    static SharedRun() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var runner = new Runner(TestAssembly, tests, DiagnosticMessageSink, results, options);
            await runner.RunAsync();
        }
    }

    private sealed class Runner(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink messages, IMessageSink results,
        ITestFrameworkExecutionOptions options) : XunitTestAssemblyRunner(assembly, tests, messages, results, options)
    {
        private readonly string? _claims = Environment.GetEnvironmentVariable("TEST_CLAIMS");

        protected override async Task<RunSummary> RunTestCollectionAsync(
            IMessageBus bus, ITestCollection collection, IEnumerable<IXunitTestCase> tests, CancellationTokenSource cancellation)
        {
            var summary = new RunSummary();
            var inOrder = tests.OrderBy(test => test.TestMethod.TestClass.Class.Name, StringComparer.Ordinal)
                .ThenBy(test => test.UniqueID, StringComparer.Ordinal);
            foreach (var few in inOrder.Chunk(TestsPerClaim).Where(few => Claim(few[0].UniqueID)))
            {
                summary.Aggregate(await base.RunTestCollectionAsync(bus, collection, few, cancellation));
            }

            return summary;
        }

        private bool Claim(string name)
        {
            if (_claims == null)
            {
                return true;
            }

            try
            {
                using var claim = new FileStream(Path.Combine(_claims, name), FileMode.CreateNew);
                return true;
            }
            catch (IOException)
            {
                return false;
            }
        }
    }
}
