namespace VURUD.Plugin;

/// <summary>The content type of a posted text.</summary>
public enum RequestPostType
{
    urlencoded = 0,
    Json = 1,
    Xml = 2,
}
