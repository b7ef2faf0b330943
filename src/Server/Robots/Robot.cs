namespace Server.Robots;

/// <summary>A generated player. Everything about them follows from these traits and the age of the world, so nothing is stored.</summary>
/// <param name="Pace">How much they play: 1 is a keen daily player.</param>
/// <param name="HeadStartDays">How long they had been playing when the world began.</param>
/// <param name="Taste">Decides their favourite heroes, partners and skills, and how keen they stay after the last main level.</param>
public sealed record Robot(long UserId, string NickName, int VipLevel, double Pace, double HeadStartDays, int Taste)
{
    private const double LevelsOnTheFirstDay = 34;
    private const double SlowDown = 0.55;

    // A steady player grows on like the keenest of them.
    private double KeennessAfterTheEnd => 1 + (Taste % 100 / 100.0);

    /// <summary>The number of the farthest main level reached, from 1.</summary>
    public int MainLevel(double worldDays) => Math.Min(RobotGear.LastLevel, Strides(worldDays));

    /// <summary>How far they have come in what goes on after the last main level, measured in such levels.</summary>
    public int Strides(double worldDays) => (int)Progress(worldDays);

    public PvpPlayerInfoModel Profile(double worldDays) => RobotGear.Dress(this, Progress(worldDays));

    // Fractional, so that power keeps creeping up between two levels, and as much more slowly after the last one as people's does.
    private double Progress(double worldDays)
    {
        var levels = 1 + (LevelsOnTheFirstDay * Math.Pow(Pace * (HeadStartDays + worldDays), SlowDown));
        var beyond = Math.Max(0, levels - RobotGear.LastLevel);
        return levels - beyond + (KeennessAfterTheEnd * Math.Sqrt(beyond));
    }
}
