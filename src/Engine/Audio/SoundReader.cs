/*
 * Hands out a packed sound one stereo frame per Read, unpacking a slice for both ears when the
 * last one is used up, with predictors that carry over and so need the slices in order.
 */
namespace Engine.Audio;

/// <summary>Unpacks a sound frame by frame; X is the left ear and Y the right.</summary>
internal sealed class SoundReader
{
    private readonly float[] _left = new float[SoundCodec.SliceFrames];
    private readonly float[] _right = new float[SoundCodec.SliceFrames];
    private byte[] _packed = [];
    private Predictor _leftEar;
    private Predictor _rightEar;
    private int _frames;
    private int _next;
    private bool _loop;

    public void Start(byte[] packed, bool loop) => (_packed, _frames, _next, _loop) = (packed, SoundCodec.FramesOf(packed), 0, loop);

    /// <summary>Silence after the end.</summary>
    public Vector2 Read()
    {
        if (_next == _frames && !_loop)
        {
            return Vector2.Zero;
        }

        // Packing began with fresh predictors, so a start and a return to the first frame need
        // them too.
        if (_next == _frames || _next == 0)
        {
            (_next, _leftEar, _rightEar) = (0, new(), new());
        }

        // Frame 45 gives slice 2 and index 5; that slice was unpacked at frame 40, from byte 8 + 2
        // * 16 = 40.
        var (slice, index) = Math.DivRem(_next++, SoundCodec.SliceFrames);
        if (index == 0)
        {
            var bytes = _packed.AsSpan(SoundCodec.HeaderBytes + slice * 2 * sizeof(ulong));
            SoundCodec.UnpackSlice(bytes, ref _leftEar, _left);
            SoundCodec.UnpackSlice(bytes[sizeof(ulong)..], ref _rightEar, _right);
        }

        return new Vector2(_left[index], _right[index]);
    }
}
