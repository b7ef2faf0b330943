namespace Game.Save;

/// <summary>One change that the archive service has not acknowledged yet. Its properties are the columns of the operation log.</summary>
public sealed class ArchiveLogTable
{
    /// <summary>Rises with every row ever written.</summary>
    public long Id { get; set; }

    public string? UserId { get; set; }

    /// <summary><see cref="KwdModelConstant.MODEL_DATA_ADD"/> or <see cref="KwdModelConstant.MODEL_DATA_DELETE"/>.</summary>
    public int OperationType { get; set; }

    public string Path { get; set; } = "";

    public string? Value { get; set; }

    public string? ValueType { get; set; }

    public override string ToString() =>
        $"[ArchiveLogTable: Id={Id}, UserId={UserId}, OperationType={OperationType}, Path={Path}, Value={Value}, ValueType={ValueType}]";
}
