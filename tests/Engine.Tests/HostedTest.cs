namespace Engine.Tests;

/// <summary>Gives each test an empty stage of its own.</summary>
public abstract class HostedTest : IDisposable
{
    protected HeadlessHost Host { get; } = new();

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Widget Show(string xml) => WidgetBuilder.Build(Markup.Parse(xml, "test.xml"), CanvasRoot.Main);
}
