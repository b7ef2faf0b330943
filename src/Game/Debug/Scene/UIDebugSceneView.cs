/*
 * Turns the operations of DDFS into buttons: loading creates the component, gives it nodes to work
 * on and lists its methods by name, and each click goes through Run.
 */
namespace Game.Debug;

/// <summary>A scene that binds the testers' operations to buttons, and gives them something to work on.</summary>
public sealed class UIDebugSceneView : UIBaseView<UIDebugSceneComponents>
{
    private const float QuarterTurn = 90;

    public DDFS Aid { get; private set; } = null!;

    protected override void OnLoadedFunction()
    {
        // Must come first, because the operations listed below are bound to this very instance.
        Aid = Root!.Add<DDFS>();
        (Aid.text, Aid.trans, Aid.angle) = (Ui.Sample, Ui.Sample, QuarterTurn);
        Aid.controller = Ui.Wheel.Add<Events.Fair.UIActivityTheemeProgressMapEntryController>();
        (Aid.controller.Wheel, Aid.controller.Figure) = (Ui.Wheel, Ui.Walker.Actor);
        Ui.Operations.Show(
            new (string Name, Action Run)[]
            {
                ("Story later (J)", Aid.MMM), ("Story now", Aid.EEE), ("Sibling index", Aid.LLL), ("Hero cards", Aid.KKK),
                ("Restaurant", Aid.JJJ), ("Restaurant fish", Aid.III), ("Starry tier", Aid.HHH), ("Starry promotion", Aid.GGG),
                ("Red text", Aid.FFF), ("Arena", Aid.OpenJJC), ("Manor", Aid.OpenManor), ("Sheep", () => Aid.OpenSheep(Aid.input)),
                ("Server time", Aid.AAA), ("Turn the wheel", Aid.DDD),
            },
            (button, operation) =>
            {
                button.Root.Text = operation.Name;
                button.Root.Clicked.Set(() => Run(operation.Run));
            });
    }

    /// <summary>
    /// Copies the fields into the component before the operation reads them; text that is no number
    /// counts as 1. An operation that finds nothing out leaves the earlier result on show. The key
    /// J bypasses this and uses the input last copied.
    /// </summary>
    private void Run(Action operation)
    {
        Aid.input = int.TryParse(Ui.Number.Value, out var number) ? number : 1;
        Aid.input_str = Ui.Level.Value;
        operation();
        Ui.Result.Text = Aid.result;
    }
}
