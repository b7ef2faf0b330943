namespace Game.Tests;

/// <summary>Base of tests that need a fresh stage and clock, but no tables and no archive.</summary>
public abstract class StageTest : IDisposable
{
    // Reading the build definition sets the debug switch, so it comes before a test sets its own.
    protected StageTest() => ResourceManager.GetInstance();

    protected HeadlessHost Host { get; } = new();

    protected List<string> Calls { get; } = [];

    protected string[] Errors => [.. Host.Logged.Where(line => line.Level == LogLevel.Error).Select(line => line.Text)];

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }
}
