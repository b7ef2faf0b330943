/*
 * Plays back a figure's clip from poses computed once. The first Sample calls Bake, which applies
 * the tracks to evenly spaced frames and then lets AddLateSwing turn each loose bone; later calls
 * only blend two neighbouring frames. The swing depends on the motion before it, so it cannot be
 * worked out for a single phase alone.
 */
namespace Engine.Animation;

/// <summary>A clip of one figure, baked on first use into frames that include the late swing of its loose bones.</summary>
public sealed class FigureClip
{
    private const float FramesPerSecond = 60;
    private const float MaxSwingDegrees = 32;
    private const float MinBoneLength = 40;
    private const float Damping = 0.42f;

    private readonly FigureModel _model;
    private readonly BoundTrack[] _tracks;
    private Pose[][]? _frames;

    internal FigureClip(FigureModel model, Clip last, BoundTrack[] tracks, List<ClipEvent> events)
    {
        (_model, _tracks, Events) = (model, tracks, events);
        (Name, Length, Loops) = (last.Name, last.Length, last.Ending == ClipEnding.Loop);
    }

    public string Name { get; }

    public float Length { get; }

    public bool Loops { get; }

    public List<ClipEvent> Events { get; }

    internal void Sample(float phase, Span<Pose> poses)
    {
        var frames = _frames ??= Bake();
        var position = Math.Clamp(phase, 0, 1) * (frames.Length - 1);
        // Stops one short of the last frame so that a next one exists: with 31 frames, phase 1
        // blends frames 29 and 30 at factor 1.
        var frame = Math.Min((int)position, frames.Length - 2);
        for (var bone = 0; bone < poses.Length; bone++)
        {
            poses[bone] = Pose.Lerp(frames[frame][bone], frames[frame + 1][bone], position - frame);
        }
    }

    private Pose[][] Bake()
    {
        // Half a second gives 31 frames; even the shortest clip gets the two that Sample needs.
        var frames = new Pose[Math.Max(2, (int)(Length * FramesPerSecond) + 1)][];
        for (var frame = 0; frame < frames.Length; frame++)
        {
            frames[frame] = new Pose[_model.Bones.Count];
            Array.Fill(frames[frame], Pose.Rest);

            // Just short of the end, where a repeating track would already start over.
            var phase = Math.Min(frame / (frames.Length - 1f), 0.99999f);
            foreach (var track in _tracks)
            {
                // Scaled by the length of the track's own clip, so a track written for another
                // length is stretched to fit this one.
                track.Apply(phase * track.Track.ClipLength, frames[frame]);
            }
        }

        foreach ((var bone, var loose) in _model.LooseBones)
        {
            // Each path is solved from frames that already hold the swing of earlier loose bones,
            // so their order can matter.
            AddLateSwing(frames, bone, loose);
        }

        return frames;
    }

    /// <summary>Hangs the middle of a bone on a damped spring and turns the bone towards where the spring trails.</summary>
    private void AddLateSwing(Pose[][] frames, int bone, RigBlock.LooseBones loose)
    {
        const int Substeps = 4;
        (Vector2 Pivot, Vector2 Tip)[] path = [.. frames.Select(frame => PivotAndTip(frame, bone))];
        // A shorter delay makes a stiffer spring; the floor of 0.03 keeps the divisor above zero.
        var stiffness = 2 / Math.Max(loose.Delay, 0.03f);
        var step = Length / (frames.Length - 1) / Substeps;
        Vector2 trailing = path[0].Tip, velocity = Vector2.Zero;
        var swing = new float[frames.Length];

        // A loop is run a few times, so that its end meets its start.
        for (var i = 0; i < (Loops ? 4 : 1) * (frames.Length - 1); i++)
        {
            // Frame 0 is skipped because in a loop it shows the same moment as the last frame;
            // later rounds overwrite the swing of earlier ones.
            var frame = i % (frames.Length - 1) + 1;
            (var pivot, var tip) = path[frame];
            for (var substep = 0; substep < Substeps; substep++)
            {
                velocity += (stiffness * stiffness * (tip - trailing) - 2 * Damping * stiffness * velocity) * step;
                trailing += velocity * step;
            }

            Vector2 arm = tip - pivot, lag = trailing - tip;
            var reach = Math.Max(arm.LengthSquared(), MinBoneLength * MinBoneLength);
            // The cross product over the squared arm approximates the angle in radians, positive
            // for clockwise as in Pose.Turn. The minimum length keeps short bones from swinging
            // wildly.
            var degrees = float.RadiansToDegrees((arm.X * lag.Y - arm.Y * lag.X) / reach);
            // Small angles pass nearly unchanged and large ones level off: 32 degrees becomes
            // about 24 at strength 1.
            swing[frame] = loose.Strength * MaxSwingDegrees * MathF.Tanh(degrees / MaxSwingDegrees);
        }

        swing[0] = Loops ? swing[^1] : 0;
        for (var frame = 0; frame < frames.Length; frame++)
        {
            // Without a loop the swing fades out over the last sixth, so the clip ends in its
            // keyed pose: frame 27 of 0 to 30 keeps 0.6 of it.
            var settle = Loops ? 1 : Math.Min(1, 6 * (1 - frame / (frames.Length - 1f)));
            frames[frame][bone].Turn += swing[frame] * settle;
        }
    }

    private (Vector2 Pivot, Vector2 Tip) PivotAndTip(Pose[] frame, int bone)
    {
        Span<Matrix3x2> matrices = stackalloc Matrix3x2[frame.Length];
        _model.Solve(frame, matrices);
        // The tip is the centre of the bone's drawn bounds, not its far end.
        var middle = _model.Drawing.BoundsOf(bone).Center;
        return (Vector2.Transform(_model.Bones[bone].Pivot, matrices[bone]), Vector2.Transform(middle, matrices[bone]));
    }
}
