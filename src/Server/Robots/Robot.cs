namespace Server.Robots;

/// <summary>A generated player. Everything about them follows from these traits and the age of the world, so nothing is stored.</summary>
/// <param name="Pace">How much they play: 1 is a keen daily player.</param>
/// <param name="HeadStartDays">How long they had been playing when the world began.</param>
/// <param name="Taste">Decides their favourite heroes, partners and skills.</param>
public sealed record Robot(long UserId, string NickName, int VipLevel, double Pace, double HeadStartDays, int Taste)
{
    private const double LevelsOnTheFirstDay = 34;
    private const double SlowDown = 0.55;

    /// <summary>The number of the farthest main level reached, from 1.</summary>
    public int MainLevel(double worldDays) => (int)Progress(worldDays);

    public PvpPlayerInfoModel Profile(double worldDays) => RobotGear.Dress(this, Progress(worldDays));

    // Fractional, so that power keeps creeping up between two levels.
    private double Progress(double worldDays) =>
        Math.Min(RobotGear.LastLevel, 1 + (LevelsOnTheFirstDay * Math.Pow(Pace * (HeadStartDays + worldDays), SlowDown)));
}
