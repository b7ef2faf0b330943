/*
 * Animates a draw whose result is already known: Own reads the faction from BlocWarProxy, and the
 * strip merely has to stop there. OnLoadedFunction lays out the cells once, OnOpenFunction resets
 * the run, and UpdateFunction moves the strip left each frame until Stop aligns it. Until then the
 * view cannot be dismissed; afterwards Dismiss closes it and runs the model's callback.
 */
namespace Game.Modes.BlocWar;

/// <summary>Spins a strip of the factions' flags, which comes to rest on the one that the server has given the player.</summary>
public sealed class UIBlocWarRandomGroupView : UIBaseView<UIBlocWarRandomGroupComponents, UIBlocWarRandomGroupModel>
{
    private const float FastSeconds = 3;
    private const float SlowSeconds = 1;
    private const float FastSpeed = 2000;
    private const float SlowSpeed = 250;
    private const float StripEnd = -1450;
    /// <summary>
    /// Three cells of 300, after which the flags of three factions repeat, so a jump by one lap
    /// does not show.
    /// </summary>
    private const float Lap = 900;
    private const float CellWidth = 300;
    private const float Reach = 20;
    private const int Cells = 9;

    private float _runTime;
    private float _stripX;
    private bool _isSpinning;

    public override bool CanBeDismissed => !_isSpinning;

    private static GroupTable Own => Rows<GroupTable>.Find(BlocWarProxy.GetInstance().Data.GroupID) ?? Rows<GroupTable>.All[0];

    /// <summary>
    /// Cell i lies at (i - 1) * 300, so this brings cell ID + 2 to the centre. For ID 1 the strip
    /// rests at -600 and cell 3, placed at 600, lands on 0. The target must lie between StripEnd
    /// and StripEnd + Lap, or the strip never reaches it.
    /// </summary>
    private static float Target => -CellWidth * (Own.ID + 1);

    public override UIModel CreateSample() => new UIBlocWarRandomGroupModel(() => { });

    public override void Dismiss()
    {
        // Fetched while the view is still open, and run only after it has closed.
        var callback = Model.callback;
        CloseSelf();
        callback();
    }

    protected override void OnLoadedFunction()
    {
        Ui.Confirm.Clicked.Add(Dismiss);
        var factions = Rows<GroupTable>.All;
        Ui.Flags.Show([.. Enumerable.Range(0, Cells)], (cell, index) =>
        {
            cell.Root.Show(factions[index % factions.Count].Icon3);
            cell.Flag.Show(factions[index % factions.Count].Icon4);
            cell.Root.LocalPosition = new Vector2((index - 1) * CellWidth, 0);
        });
    }

    protected override void OnOpenFunction()
    {
        (_runTime, _stripX, _isSpinning) = (0, StripEnd + Lap, true);
        Ui.Confirm.Interactable = Ui.Rays.Active = false;
        Ui.Words.Format("bloc_drawing");
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (!_isSpinning)
        {
            return;
        }

        _runTime += deltaTime;
        var isFast = _runTime < FastSeconds;
        // Speed falls evenly from 2000 towards 250 during the first three seconds, with 1125 at
        // halfway, and is a steady 500 after that.
        var step = deltaTime * (isFast ? FastSpeed + ((SlowSpeed - FastSpeed) * _runTime / FastSeconds) : 2 * SlowSpeed);

        // A slow frame must not carry the strip past its goal for ever.
        if (_runTime >= FastSeconds + SlowSeconds && Math.Abs(_stripX - Target) < Math.Max(Reach, step))
        {
            Stop();
            return;
        }

        // The remainder keeps a long frame below one lap, so adding a single lap is enough to
        // bring the strip back into range: a step of 1000 moves it by 100.
        _stripX -= step % Lap;
        _stripX += _stripX < StripEnd ? Lap : 0;
        Ui.Strip.LocalPosition = new Vector2(_stripX, 0);
    }

    private void Stop()
    {
        _isSpinning = false;
        Ui.Strip.LocalPosition = new Vector2(Target, 0);
        Ui.Confirm.Interactable = Ui.Rays.Active = true;
        Ui.Words.Format("bloc_drawn", Localization.Format(Own.Name));
        // The same cell that Target brings to the centre; change both together.
        Ui.Flags[Own.ID + 2].Root.Bump(1.3f);
        UIManager.GetInstance().PlayOneShot("level-up");
    }
}
