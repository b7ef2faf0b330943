namespace com.archive.pb;

/// <summary>How the text of an archived value is meant.</summary>
public enum DataType
{
    String = 0,
    Object = 1,
    Number = 2,
    Float = 3,
    Boolean = 4,
}
