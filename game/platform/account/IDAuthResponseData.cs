using System.Globalization;

namespace Zyrel;

/// <summary>What the identity service answers. Its fields are those of the reply.</summary>
public struct IDAuthResponseData
{
    public static readonly IDAuthResponseData Null;
    public static readonly IDAuthResponseData CachedSuccess = new() { respCode = "0000", age = "20" };

    public string? name;
    public string? idNo;
    public string? respMessage;
    public string? respCode;
    public string? province;
    public string? city;
    public string? county;
    public string? birthday;
    public string? sex;
    public string? age;

    public readonly bool IsNull => respCode is null;
    public readonly bool IsSuccess => respCode == "0000";
    public readonly bool IsAdult => int.TryParse(age, CultureInfo.InvariantCulture, out var years) && years > 17;
    public readonly bool IsWrongName => respCode is "0001" or "0002";
    public readonly bool IsWrongID => respCode is "0003" or "0004" or "0007";
    public readonly bool IsMismatched => respCode == "0008";
    public readonly bool IsMaintenance => respCode == "0010";

    /// <summary>What the player reads; null when all is well.</summary>
    public readonly string? GetErrorMessage() => this switch
    {
        { IsSuccess: true } => null,
        { IsWrongName: true } => "姓名验证错误",
        { IsWrongID: true } => "身份证号码验证错误",
        { IsMismatched: true } => "实名信息验证错误",
        { IsMaintenance: true } => "系统维护中，请稍后再试",
        _ => "未知错误，请检查网络环境后再试",
    };
}
