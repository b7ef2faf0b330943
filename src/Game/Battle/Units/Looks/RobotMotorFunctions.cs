namespace Game.Battle;

/// <summary>Lets the clips of a figure that was split switch that split on and off, so that an arm can pass behind something.</summary>
public sealed class RobotMotorFunctions(Figure figure) : Component
{
    /// <summary>Without it the split stays on.</summary>
    public bool Professional { get; set; }

    public bool BeEnabled
    {
        get;
        set => field = Professional ? value : field;
    } = true;

    public void HandleSpineEvent(string name)
    {
        if (name is "event_front" or "event_back")
        {
            BeEnabled = name == "event_front";
        }

        figure.IsSplit = BeEnabled;
    }

    protected override void OnCreate() => figure.IsSplit = BeEnabled;

    protected override void OnStart() => figure.Event.Add(Scope, HandleSpineEvent);
}
