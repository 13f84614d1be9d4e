// The privileges of members.
