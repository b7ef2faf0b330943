namespace Game.Core;

// The forms in which a big number is saved and sent.
public readonly partial struct OperationData
{
    public static OperationData ReadRTSOperationData(RTSOperationData data) => Create(data.Number, data.Power);

    public RTSOperationData ToRTSOperationData() => new(false, number, exponent);

    // Explicit, or a bare null would silently become zero wherever a big number is expected.
    public static explicit operator OperationData(FightData? data) => data == null ? Zero : Normalize(data.Number, (int)data.Power);

    public static implicit operator FightData(OperationData value) => value.ToFightData();

    /// <summary>The form of the server's fight messages, which carries the display pair.</summary>
    public FightData ToFightData() => new() { Number = Number, Power = Exponent };
}
