namespace Protocol;

/// <summary>The field "type" of "lordoperaterecord", which counts differently from that of the ordinary mail.</summary>
public enum LordMailOperation
{
    Read = 1,
    Delete = 2,
    Receive = 3,
}
