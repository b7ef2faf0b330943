using System.Globalization;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

/// <summary>
/// Lets several processes share the tests out among themselves, since each has only one stage. TEST_SHARE=2/8 runs the second of eight
/// shares. A test's share follows from its id alone, so every test is in exactly one.
/// </summary>
public sealed class SharedRun(IMessageSink messages) : XunitTestFramework(messages)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override void RunTestCases(
            IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            var share = (Environment.GetEnvironmentVariable("TEST_SHARE") ?? "1/1").Split('/').Select(int.Parse).ToArray();
            base.RunTestCases(tests.Where(test => ShareOf(test, share[1]) == share[0]), results, options);
        }

        // The id is the hash of the test's name and arguments, in hexadecimal.
        private static int ShareOf(IXunitTestCase test, int shares) =>
            (int)(uint.Parse(test.UniqueID.AsSpan(0, 8), NumberStyles.HexNumber) % shares) + 1;
    }
}
