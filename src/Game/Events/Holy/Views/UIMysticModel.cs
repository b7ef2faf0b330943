/*
 * Hands one spirit to the pop-ups about it.
 */
namespace Game.Events.Holy;

/// <summary>The argument of every pop-up about one spirit.</summary>
public sealed class UIMysticModel(MysticMember mystic) : UIModel
{
    private const int SamplePieces = 40;

    public MysticMember mystic { get; } = mystic;

    public static UIMysticModel CreateSample()
    {
        // Takes the first spirit of the current runtime through each step in turn, with pieces
        // added before composing.
        var sample = HolyRuntime.Current.mystics[0];
        sample.piece += SamplePieces;
        sample.Compose();
        sample.StarUp();
        sample.LevelUp();
        return new UIMysticModel(sample);
    }
}
