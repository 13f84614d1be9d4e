// A row of the table "MemberGiftPack".
