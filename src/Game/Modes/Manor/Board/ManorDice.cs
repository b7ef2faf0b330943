namespace Game.Modes.Manor;

/// <summary>The two dice of a roll, thrown over the board.</summary>
public sealed class ManorDice : Widget
{
    private const float FacesSeconds = 1.5f;
    private const float LingerSeconds = 0.3f;

    private readonly int _loopSoundID = UIManager.GetInstance().GetLoopSoundID();

    private ManorDiceComponents Parts => field ??= ManorDiceComponents.Bind(this);

    /// <summary>Throws the dice so that they come to rest on the points before the piece sets off.</summary>
    public void StarRoll(int points, Scope visit)
    {
        var (first, second) = DisplayPoints(points);
        (Active, Parts.Points.Active, Parts.Points.Text) = (true, false, $"{points}");
        Release();
        UIManager.GetInstance().PlayLoopSound(_loopSoundID, "turntable");
        Parts.FirstDie.Roll(first, FacesSeconds).OwnedBy(visit);
        Parts.SecondDie.Roll(second, FacesSeconds).OwnedBy(visit).OnComplete(() =>
        {
            Release();
            Parts.Points.Active = true;
            Parts.Points.PopIn(from: 0.2f);
            SoundManager.GetInstance().PlayOneshotSound("turntableget");
        });
        Tween.Timer(ManorMapSystem.RollSeconds + LingerSeconds, () => Active = false).OwnedBy(visit);
    }

    /// <summary>Ends the sound of a roll.</summary>
    public void Release() => UIManager.GetInstance().StopLoopSound(_loopSoundID);

    // Two faces that add up to the points.
    private static (int First, int Second) DisplayPoints(int points)
    {
        var first = Rng.Cosmetic.Next(Math.Max(1, points - ManorDie.Faces), Math.Min(ManorDie.Faces, points - 1) + 1);
        return (first, points - first);
    }
}
