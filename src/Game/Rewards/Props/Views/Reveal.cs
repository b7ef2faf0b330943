using System.Collections;

namespace Game.Rewards;

/// <summary>Pops the parts of a result in one after the other, each with a sound, and keeps the newest in view.</summary>
public static class Reveal
{
    private const float StepSeconds = 0.1f;

    public static void Play(IReadOnlyList<Widget> parts, ScrollView list, Scope owner)
    {
        foreach (var part in parts)
        {
            part.Alpha = 0;
        }

        list.Offset = Vector2.Zero;
        Routine.Start(Steps(parts, list), owner);
    }

    private static IEnumerator Steps(IReadOnlyList<Widget> parts, ScrollView list)
    {
        foreach (var part in parts)
        {
            yield return Wait.RealSeconds(StepSeconds);
            part.Alpha = 1;
            part.PopIn(from: 0.4f);
            UIManager.GetInstance().PlayOneShot("chouka");
            list.GlideTo(list.OffsetCentering(part), StepSeconds);
        }
    }
}
