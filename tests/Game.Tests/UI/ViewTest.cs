namespace Game.Tests;

/// <summary>A test of screens: tables, an empty archive and a running view manager, without a battle.</summary>
public abstract class ViewTest : IDisposable
{
    protected ViewTest()
    {
        Manager.Init();
        Routine.Start(Pump());
    }

    protected static UIManager Manager => UIManager.GetInstance();

    protected TestGame Game { get; } = TestGame.Light();

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static T Build<T>(string markup) where T : Widget => (T)WidgetBuilder.Build(Markup.Parse(markup), CanvasRoot.Main);

    /// <summary>Plays until every opening and closing motion is over.</summary>
    protected void Settle() => Game.Play(0.4);

    protected T Open<T>(UIModel? model = null) where T : UIBaseView
    {
        Manager.Open<T>(model);
        Settle();
        return Manager.GetPanelView<T>();
    }

    private static System.Collections.IEnumerator Pump()
    {
        while (true)
        {
            yield return null;
            Manager.Update(Time.Delta);
        }
    }
}
